/*
 * Runs the program on SDL: opens a window, or a surface in memory when headless, and gives the
 * renderer to Painter. After open, run measures time and calls frame, which serves input, replies
 * and sound, then moves the stage and the clock, and draws if the look has changed. While frames
 * are stopped, run only serves. Input goes from SDL's queue to the stage, the focused text field
 * or the signals. close takes things down so that nothing outlives what it depends on.
 */
#include "stage/Device.h"

#include "base/AnimationClock.h"
#include "base/Log.h"
#include "base/Text.h"
#include "stage/Http.h"
#include "stage/Lettering.h"
#include "stage/Mixer.h"
#include "stage/NativeTextField.h"
#include "stage/Painter.h"
#include "stage/Stage.h"
#include "stage/StoredRecords.h"

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iostream>

#ifdef __GLIBC__
#include <malloc.h>
#endif
#ifdef _WIN32
#include <windows.h>
#elif defined(__APPLE__)
#include <sys/sysctl.h>
#include <unistd.h>
#endif

namespace {

// Null when headless and outside open and close; several methods take that as the sign that there
// is no input or screen to deal with.
SDL_Window* window = nullptr;
SDL_Surface* canvas = nullptr; // in place of a window

// The mouse is reported in window units, while the stage counts pixels, which are finer on a dense
// screen: at a window width of 576 and a screen width of 1152, x = 100 becomes 200.
Point pixelsOf(double x, double y)
{
    int width = 1, height = 1;
    SDL_GetWindowSize(window, &width, &height);
    const Point screen = Stage::instance().screenSize();
    return {x * screen.x / std::max(width, 1), y * screen.y / std::max(height, 1)};
}

// How much of its size a window can have, so that a small laptop shows it whole.
double roomFor(int width, int height)
{
    constexpr int TITLE_BAR = 40;
    SDL_Rect screen;
    if (SDL_GetDisplayUsableBounds(0, &screen) != 0)
        return 1;
    // Never enlarges. With 1366 x 728 usable and 1152 x 768 wanted, the height decides: 688 / 768,
    // about 0.896.
    return std::min({1.0, double(screen.w) / width, double(screen.h - TITLE_BAR) / height});
}

bool isBackKey(const SDL_Keysym& key)
{
    return key.sym == SDLK_ESCAPE || key.sym == SDLK_AC_BACK;
}

void typeKey(const SDL_Keysym& key)
{
    NativeTextField* field = NativeTextField::focused();
    if (!field)
        return;
    // The Enter key of the number pad has a name of its own in SDL; the field gets the same name
    // for both.
    const std::string name = key.sym == SDLK_KP_ENTER ? NativeTextField::KEY_ENTER : SDL_GetKeyName(key.sym);
    // Some systems report the key that writes a Polish letter as both.
    const bool isCommand = key.mod & (KMOD_CTRL | KMOD_GUI) && !(key.mod & KMOD_ALT);
    field->press(name, key.mod & KMOD_SHIFT, isCommand);
}

}

Device& Device::instance()
{
    // Never deleted, so it can still be used while other static objects are destroyed at exit.
    static auto& device = *new Device;
    return device;
}

bool Device::open(const DeviceOptions& options)
{
    _options = options;
    _isExiting = false;
#ifdef __GLIBC__
    // From 512 KB up, a block gets its own mapping, which is returned when it is freed. Setting
    // the limit by hand also stops glibc from raising it by itself.
    mallopt(M_MMAP_THRESHOLD, 1 << 19); // the room of a picture goes back to the system with the picture
#endif
    if (options.headless) {
        openCanvas();
    } else if (!openWindow()) {
        // Takes down whatever openWindow had already made; the sentence in _error stays readable.
        close();
        return false;
    }
    // Needs the renderer, so it comes after the window or canvas.
    fitStage();
    openRecords();
    _isActive = _framesRun = true;
    return true;
}

void Device::openCanvas()
{
    // The software renderer draws straight into this surface, which must therefore outlive it.
    canvas = SDL_CreateRGBSurfaceWithFormat(0, _options.width, _options.height, 32, SDL_PIXELFORMAT_ARGB8888);
    Painter::use(SDL_CreateSoftwareRenderer(canvas));
}

bool Device::openWindow()
{
    // The hints come before the video system, window and renderer, as SDL reads some of them only
    // while making these. Trapping Android's back button lets it arrive as a key, and not blocking
    // on pause lets the loop go on serving in the background.
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
    SDL_SetHint(SDL_HINT_ANDROID_BLOCK_ON_PAUSE, "0");
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
#if defined(__linux__) && !defined(__ANDROID__)
    // Looking for a desktop session where there is none prints complaints.
    if (!std::getenv("XDG_RUNTIME_DIR"))
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "x11", SDL_HINT_DEFAULT);
#endif
    const bool hasVideo = SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
    const char* driver = hasVideo ? SDL_GetCurrentVideoDriver() : nullptr;
    // Without a display SDL quietly draws into nowhere.
    if (!driver || std::string_view{driver} == "offscreen" || std::string_view{driver} == "dummy") {
        _error = "There is no display to open a window on: start Fernwick from a desktop, or let a script play it "
                 "with --script FILE.";
        return false;
    }
    const double scale = roomFor(_options.width, _options.height);
    window = SDL_CreateWindow("Fernwick", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(_options.width * scale),
        int(_options.height * scale), SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    // With PRESENTVSYNC, presenting waits for the screen, which sets most of the pace in run.
    SDL_Renderer* renderer = window ? SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC) : nullptr;
    if (!renderer) {
        _error = std::string{"The window can't be opened: "} + SDL_GetError();
        return false;
    }
    SDL_SetWindowMinimumSize(window, int(Stage::WIDTH), int(Stage::HEIGHT));
    SDL_StopTextInput(); // no keyboard until there is something to type
    Painter::use(renderer);
    Mixer::instance().open();
    return true;
}

void Device::fitStage()
{
    int width = 0, height = 0;
    // Asks the renderer, not the window, because a window on a dense screen has more pixels than
    // its size says.
    SDL_GetRendererOutputSize(Painter::renderer(), &width, &height);
    Stage::instance().setScreenSize(width, height);
}

void Device::openRecords()
{
    // A reference into the options, so the folder chosen here, with its slash, is also what
    // storageFolder() returns. A headless run without a folder leaves the records as they are.
    std::string& folder = _options.storageFolder;
    if (folder.empty() && !_options.headless) {
        // Without a home, lives are kept beside the program: there a save
        // either stays or says that it can't.
        char* own = SDL_GetPrefPath("Fernwick", "Fernwick");
        if (!own)
            own = SDL_GetBasePath();
        folder = own ? own : "";
        SDL_free(own);
    }
    if (folder.empty())
        return;
    if (!folder.ends_with('/'))
        folder += '/';
    LocalRecords::use(std::make_unique<StoredRecords>(folder + "records"));
}

void Device::close()
{
    // The order matters: the stage lets go of its objects first, the painter forgets the renderer
    // before it is destroyed, window and canvas go after the renderer, and SDL itself ends last.
    // Null checks let this also run after an open that failed halfway.
    Stage::instance().removeChildren();
    Stage::releaseRemoved();
    AnimationClock::instance().clear();
    Http::close();
    Mixer::instance().close();
    Lettering::close();
    if (!_options.storageFolder.empty())
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
    SDL_Renderer* renderer = Painter::renderer();
    Painter::use(nullptr);
    if (renderer)
        SDL_DestroyRenderer(renderer);
    if (window)
        SDL_DestroyWindow(std::exchange(window, nullptr));
    SDL_FreeSurface(std::exchange(canvas, nullptr));
    SDL_Quit();
}

void Device::complain(const std::string& text)
{
    std::cerr << text;
    if (window)
        SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, "Fernwick", text.c_str(), window);
}

void Device::run()
{
    const auto frequency = double(SDL_GetPerformanceFrequency());
    _lastFrame = SDL_GetPerformanceCounter();
    while (!_isExiting) {
        // Some effects count frames: a screen that is much faster than others
        // must wait, and so must one that never makes us wait.
        const double length = 1.0 / Stage::instance().frameRate();
        // The time left in this frame. At 60 frames a second a frame lasts 16.7 ms; a 120 Hz
        // screen leaves 8.3, more than a quarter, so it sleeps 8 ms. A smaller rest is not slept,
        // as a delay may last longer than asked.
        const double early = length - double(SDL_GetPerformanceCounter() - _lastFrame) / frequency;
        if (_framesRun && early > length / 4)
            SDL_Delay(uint32_t(early * 1000));
        // Read again after the delay, so that the wait counts as part of the frame.
        const uint64_t now = SDL_GetPerformanceCounter();
        const double seconds = double(now - _lastFrame) / frequency;
        _lastFrame = now;
        if (_framesRun) {
            frame(seconds);
        } else {
            // Without a place to put it, the event stays in the queue for handleEvents. The 50 ms
            // limit keeps replies and sounds going when no input comes.
            SDL_WaitEventTimeout(nullptr, 50);
            serve(seconds);
        }
    }
    // What was sent on leaving shall still arrive.
    constexpr uint64_t PATIENCE = 2000;
    for (const uint64_t since = SDL_GetTicks64(); Http::isBusy() && SDL_GetTicks64() - since < PATIENCE; SDL_Delay(5))
        Http::poll();
}

void Device::serve(double seconds)
{
    handleEvents();
    Http::poll();
    Mixer::instance().advance(seconds);
    Stage::releaseRemoved();
}

void Device::frame(double seconds)
{
    // A computer that was asleep, or busy, does not make the game jump.
    constexpr double LONGEST = 0.25;
    // Headless runs are not capped, so a test can step over a long time in one call.
    if (!_options.headless)
        seconds = std::min(seconds, LONGEST);
    // Waits for the first frame, so that listeners can connect after open. The exchange empties
    // the address, so it is sent once.
    if (!_options.url.empty())
        invokedSignal.dispatch(std::exchange(_options.url, {}), _options.source);
    serve(seconds);
    // A listener called by serve may have stopped the frames; then nothing moves or is drawn any
    // more.
    if (!_framesRun)
        return;
    Stage::instance().enterFrame(seconds);
    AnimationClock::instance().advance(seconds);
    // serve has released what input removed; this releases what the stage and the animations
    // removed since.
    Stage::releaseRemoved();
    show();
}

// A page that is being read is drawn once, not sixty times a second.
void Device::show()
{
    if (_options.headless)
        return;
    const uint64_t look = Stage::instance().look();
    // Remembers the look and compares it in one step. Other methods set _shownLook to 0 to ask for
    // a new drawing.
    if (std::exchange(_shownLook, look) == look)
        return;
    Stage::instance().render();
    SDL_RenderPresent(Painter::renderer());
}

void Device::startFrames()
{
    if (std::exchange(_framesRun, true))
        return;
    // Measures from now, so that the standstill is not counted as animation time.
    _lastFrame = SDL_GetPerformanceCounter();
}

void Device::stopFrames()
{
    _framesRun = false;
}

void Device::setActive(bool isActive)
{
    // Minimizing can also bring a loss of focus; only a real change is signalled.
    if (std::exchange(_isActive, isActive) == isActive)
        return;
    if (isActive) {
        activatedSignal.dispatch();
        return;
    }
    // A finger that is still down is given up before the listeners hear of the pause.
    Stage::instance().cancelTouch();
    deactivatedSignal.dispatch();
}

void Device::handleEvents()
{
    if (!window)
        return;
    Stage& stage = Stage::instance();
    std::optional<Point> moved; // a fast mouse says more than a frame can use
    const auto finishMove = [&] {
        if (moved)
            stage.touch(Touch::MOVED, *std::exchange(moved, std::nullopt));
    };
    for (SDL_Event event; SDL_PollEvent(&event);) {
        // A waiting move goes out before any other event, which keeps the order: three moves and a
        // release become one MOVED at the last place, then ENDED.
        if (event.type != SDL_MOUSEMOTION)
            finishMove();
        switch (event.type) {
        case SDL_QUIT: exit(); break;
        case SDL_APP_DIDENTERBACKGROUND: setActive(false); break;
        case SDL_APP_DIDENTERFOREGROUND: setActive(true); break;
        case SDL_WINDOWEVENT: onWindowChanged(event.window.event); break;
        case SDL_RENDER_DEVICE_RESET:
        case SDL_RENDER_TARGETS_RESET:
            // After a reset, textures or what was drawn into them can be lost, so the painter is
            // given the renderer anew and the picture counts as not shown.
            Painter::use(Painter::renderer());
            _shownLook = 0;
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            // SDL by default also reports a finger as the left button, so this serves touch
            // screens too.
            if (event.button.button == SDL_BUTTON_LEFT)
                stage.touch(event.type == SDL_MOUSEBUTTONDOWN ? Touch::BEGAN : Touch::ENDED,
                    pixelsOf(event.button.x, event.button.y));
            break;
        case SDL_MOUSEMOTION: moved = pixelsOf(event.motion.x, event.motion.y); break;
        case SDL_TEXTINPUT:
            if (NativeTextField* field = NativeTextField::focused())
                field->type(event.text.text);
            break;
        case SDL_KEYDOWN:
            // The back key never reaches a text field, and holding it down signals once, not with
            // each repeat.
            if (!isBackKey(event.key.keysym))
                typeKey(event.key.keysym);
            else if (!event.key.repeat)
                backKeySignal.dispatch();
            break;
        case SDL_DROPTEXT:
        case SDL_DROPFILE:
            // How phones hand over an address that opens the game.
            if (contains(event.drop.file, "://"))
                invokedSignal.dispatch(event.drop.file, "");
            // SDL leaves the dropped text to the receiver, who must free it whether or not it was
            // an address.
            SDL_free(event.drop.file);
            break;
        }
    }
    finishMove();
}

void Device::onWindowChanged(int change)
{
    switch (change) {
    case SDL_WINDOWEVENT_SIZE_CHANGED: fitStage(); break;
    case SDL_WINDOWEVENT_FOCUS_LOST:
    case SDL_WINDOWEVENT_MINIMIZED: setActive(false); break;
    case SDL_WINDOWEVENT_FOCUS_GAINED: setActive(true); break;
    }
    // The window may have lost its picture, also while no frames run.
    _shownLook = 0;
    // With frames stopped run does not draw, so the picture is renewed here at once.
    if (!_framesRun)
        show();
}

bool Device::isDebugger()
{
#ifdef _WIN32
    return IsDebuggerPresent();
#elif defined(__APPLE__)
    kinfo_proc info{};
    std::size_t size = sizeof info;
    int name[]{CTL_KERN, KERN_PROC, KERN_PROC_PID, getpid()};
    return sysctl(name, 4, &info, &size, nullptr, 0) == 0 && (info.kp_proc.p_flag & P_TRACED);
#else
    std::ifstream status("/proc/self/status");
    for (std::string line; std::getline(status, line);) {
        // The kernel writes the process number of the tracer behind these ten characters, 0 when
        // there is none. Where the file can't be read the answer is false.
        if (line.starts_with("TracerPid:"))
            return toNumber(line.substr(10)) != 0;
    }
    return false;
#endif
}

void Device::keepAwake(bool awake)
{
    if (!window)
        return;
    if (awake)
        SDL_DisableScreenSaver();
    else
        SDL_EnableScreenSaver();
}

bool Device::openAddress(const std::string& url)
{
    // The scheme is compared in lower case, so "MAILTO:" passes too.
    if (!Http::isWebAddress(url) && !lowerCase(url).starts_with("mailto:")) {
        logWarning("This address is not opened: " + url);
        return false;
    }
    // Headless, an accepted address counts as opened, though nothing is started.
    if (instance().isHeadless())
        return true;
    return SDL_OpenURL(url.c_str()) == 0;
}

std::string Device::gameFile(const std::string& name)
{
    // Beside the program where it is installed, in a folder above it where it
    // was built.
    static const std::vector<std::filesystem::path> roots = [] {
        std::vector<std::filesystem::path> result;
        char* base = SDL_GetBasePath();
        // Runs once and keeps at most six folders, nearest first. SDL's path ends in a separator,
        // so the first round, which has no file name, is passed over: "/opt/game/bin/" gives data
        // folders in /opt/game/bin, /opt/game, /opt and /.
        for (std::filesystem::path folder = base ? base : "."; result.size() < 6; folder = folder.parent_path()) {
            if (folder.has_filename() || folder == folder.root_path())
                result.push_back(folder / "data");
            if (folder == folder.parent_path())
                break;
        }
        SDL_free(base);
        return result;
    }();
    std::error_code error;
    for (const auto& root : roots) {
        // The nearest folder wins. With an error code the check does not throw; a folder that
        // can't be read counts as not having the file.
        if (std::filesystem::exists(root / name, error))
            return (root / name).string();
    }
    return {};
}
