# What ./play, ./check and ./bench share: installing what is missing, and
# building. Sourced from the top of the project.

for folder in . build; do
    [ ! -e $folder ] || [ -w $folder ] || {
        echo "This folder belongs to somebody else: $(realpath $folder)"
        echo "If it was built with sudo, this gives it back: sudo chown -R $(id -un) '$PWD'"
        exit 1
    }
done

BUILD_PACKAGES=(build-essential cmake ninja-build ccache pkg-config ca-certificates
    libsdl2-dev libsdl2-image-dev libsdl2-mixer-dev libsdl2-ttf-dev
    nlohmann-json3-dev libcurl4-openssl-dev libsodium-dev libssl-dev
    librsvg2-dev libharfbuzz-dev libexpat1-dev libpng-dev
    abcmidi libfluidsynth-dev fluidr3mono-gm-soundfont libvorbis-dev libogg-dev)
TEST_PACKAGES=(libgtest-dev libgmock-dev)
BENCH_PACKAGES=(libbenchmark-dev)

# Runs a long and talkative command behind one line that moves; what it said is
# shown only when it fails.
quietly() { # sentence, command...
    local sentence=$1 log
    shift
    log=$(mktemp)
    printf '%s ' "$sentence"
    "$@" >"$log" 2>&1 </dev/null &
    local pid=$!
    while kill -0 $pid 2>/dev/null; do
        printf '.'
        sleep 1
    done
    if wait $pid; then
        printf ' done\n'
        rm -f "$log"
        return
    fi
    printf ' failed:\n'
    tail -n 40 "$log"
    rm -f "$log"
    exit 1
}

# Of what ninja and ctest say: how far they are, and everything that went wrong.
briefly() {
    local awk=(awk)
    [[ $(awk -W version 2>&1) == mawk* ]] && awk+=(-W interactive) # else it waits for 4096 letters
    "${awk[@]}" '
        /^\[[0-9]+\/[0-9]+\] / { if (++steps % 100 == 0) print $1; fflush(); next }
        /^FAILED: / { print; getline; next } # the command that failed would fill a page
        /^(Internal ctest|Test project| +Start +[0-9])/ { next }
        / Passed +[0-9.]+ sec$/ { if (++passed % 100 == 0) print passed " tests passed"; fflush(); next }
        /^ *[0-9]+\/[0-9]+ Test +#/ { gsub(/ \.\.+/, " ") } # ctest pads with dots
        { print; fflush() }'
}

as_root() {
    if [ "$(id -u)" = 0 ]; then "$@"; else sudo "$@"; fi
}

install_packages() { # package...
    local missing=() package
    for package in "$@"; do
        [ "$(dpkg-query -W -f '${db:Status-Status}' "$package" 2>/dev/null)" = installed ] || missing+=("$package")
    done
    [ ${#missing[@]} = 0 ] && return
    if [ "$(id -u)" != 0 ]; then
        # Not "sudo -v", which asks for a password even where none is needed.
        { command -v sudo && sudo true; } >/dev/null || {
            echo "Please let somebody install these packages first: apt-get install ${missing[*]}"
            exit 1
        }
    fi
    quietly "Looking for packages" as_root apt-get update
    local what="${#missing[@]} packages"
    [ ${#missing[@]} = 1 ] && what=${missing[0]}
    quietly "Installing $what" \
        as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends "${missing[@]}"
}

# Icons and fonts. Debian's npm would remove another Node.js, so it comes only
# where there is none.
install_pictures() {
    command -v npm >/dev/null || install_packages npm
    [ node_modules/.package-lock.json -nt package-lock.json ] && return
    quietly "Fetching icons and fonts" npm ci --ignore-scripts --no-audit --no-fund
    touch node_modules/.package-lock.json
}

build() { # preset, target...
    local preset=$1 home
    shift
    home=$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "build/$preset/CMakeCache.txt" 2>/dev/null || true)
    # Anew where there is none yet, or the project was moved since.
    if [ ! -f "build/$preset/build.ninja" ] || [ ! "$home" -ef . ]; then
        rm -rf "build/$preset"
        quietly "Preparing the $preset build" cmake --preset "$preset"
    fi
    # A terminal shows ninja's steps in one line.
    if [ -t 1 ]; then ninja -C "build/$preset" "$@"; else ninja -C "build/$preset" "$@" | briefly; fi
}
