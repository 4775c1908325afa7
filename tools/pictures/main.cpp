// Draws all pictures of the game from the descriptions in art/.
#include "Canvas.h"
#include "ContactSheet.h"
#include "Needs.h"
#include "Packing.h"
#include "Sketch.h"
#include "Spelling.h"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <exception>
#include <fstream>
#include <functional>
#include <iostream>
#include <mutex>
#include <set>
#include <sstream>
#include <thread>

namespace fs = std::filesystem;

namespace {

// Calls the work once for each number below the count, in no fixed order and from several threads
// at once, so calls must not write to the same data. Returns when the threads have ended. If a
// call throws, numbers not yet taken are dropped and the exception comes out here; of several, the
// last one caught.
void onAllCores(size_t count, const std::function<void(size_t)>& work)
{
    std::atomic<size_t> next{0};
    std::exception_ptr trouble;
    std::mutex mutex;
    std::vector<std::jthread> threads;
    // The number of cores may be reported as 0 when it isn't known.
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
        threads.emplace_back([&] {
            // Taking a number and moving on is one atomic step, so no two threads get the same
            // one.
            for (size_t mine; (mine = next++) < count;)
                try {
                    work(mine);
                } catch (...) {
                    std::lock_guard lock(mutex);
                    trouble = std::current_exception();
                    // Makes the other threads find nothing more to take; what they have begun they
                    // still finish.
                    next = count;
                }
        });
    // Destroying a jthread joins it. This must come before the look at the exception, which the
    // threads may still be writing.
    threads.clear();
    if (trouble)
        std::rethrow_exception(trouble);
}

std::vector<fs::path> descriptions(const fs::path& folder, const std::string& kind = ".xml")
{
    std::vector<fs::path> files;
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.path().extension() == kind)
            files.push_back(entry.path());
    // Directories are listed in no particular order; sorting makes each run read the files in the
    // same one.
    std::sort(files.begin(), files.end());
    return files;
}

void copyIfNewer(const fs::path& from, const fs::path& to)
{
    fs::create_directories(to.parent_path());
    fs::copy_file(from, to, fs::copy_options::update_existing);
}

// The fonts and the licences of all that others made.
void copyFiles(const Element& list, const fs::path& source, const fs::path& data)
{
    std::map<std::string, int> files;
    for (const Element& element : list.children) {
        if (element.name == "font") {
            const std::string& name = element.required("name");
            const fs::path from = source / "node_modules" / element.required("file");
            // Fonts may share a name. The first keeps it, the second gets "-2" and so on, in the
            // order of the list.
            const int number = ++files[name];
            copyIfNewer(from,
                data / "fonts" / (name + (number > 1 ? "-" + std::to_string(number) : "") + from.extension().string()));
        } else if (element.name == "licence") {
            copyIfNewer(source / element.required("file"), data / "licences" / (element.required("name") + ".txt"));
        }
    }
}

// What each atlas was made of last time, and the files that came of it.
struct Made {
    size_t from = 0;
    std::vector<std::string> files;
};

// One line for each atlas: its path, the hash of its content, then its files, with blanks between
// them, so none of these names may contain a blank. If the file can't be opened the result is
// empty, and every atlas counts as changed.
std::map<std::string, Made> readMade(const fs::path& file)
{
    std::map<std::string, Made> made;
    std::ifstream stream(file);
    for (std::string line; std::getline(stream, line);) {
        std::istringstream words(line);
        std::string path;
        Made atlas;
        words >> path >> atlas.from;
        for (std::string name; words >> name;)
            atlas.files.push_back(name);
        made[path] = atlas;
    }
    return made;
}

void writeMade(const fs::path& file, const std::map<std::string, Made>& made)
{
    std::ofstream stream(file);
    for (const auto& [path, atlas] : made) {
        stream << path << ' ' << atlas.from;
        for (const std::string& name : atlas.files)
            stream << ' ' << name;
        stream << '\n';
    }
}

// Atlases that have gone or shrunk leave sheets behind.
void removeLeftOver(
    const std::map<std::string, Made>& before, const std::map<std::string, Made>& now, const fs::path& data)
{
    // Gathered over all atlases first, so that a sheet which has moved from one atlas to another
    // isn't deleted.
    std::set<std::string> kept;
    for (const auto& [path, atlas] : now)
        kept.insert(atlas.files.begin(), atlas.files.end());
    for (const auto& [path, atlas] : before) {
        for (const std::string& file : atlas.files) {
            if (kept.contains(file))
                continue;
            fs::remove(data / (file + ".png"));
            fs::remove(data / (file + ".xml"));
        }
    }
}

// A changed tool may draw the same words differently; the same one, built again
// or to be debugged, doesn't.
std::string toolItself(const fs::path& source)
{
    // The set sorts the paths. In another order the same sources would give another text, and
    // everything would be drawn again.
    std::set<fs::path> files;
    for (const auto& entry : fs::directory_iterator(source / "tools/pictures"))
        files.insert(entry.path());
    std::ostringstream all;
    for (const fs::path& file : files)
        all << std::ifstream(file).rdbuf();
    return all.str();
}

// Sums up what the look of an atlas depends on, the tool's own sources included. The place of a
// picture in its description is left out, so moving it to another line causes no new drawing.
size_t contentOf(const Atlas& atlas, const std::string& tool)
{
    std::ostringstream all;
    all << tool;
    for (const Picture& p : atlas.pictures)
        all << '\n'
            << p.name << ' ' << p.width << ' ' << p.height << ' ' << p.leftEnd << ' ' << p.rightEnd << p.drawing;
    return std::hash<std::string>()(all.str());
}

// Works in steps that build on each other: find the changed atlases, paint their pictures, pack
// them into sheets, delete old sheets, and only then write down what was made. If painting or
// packing throws, the record stays as it was, and the next run tries those atlases again.
void drawChanged(const Sketch& sketch, const fs::path& source, const fs::path& data)
{
    const std::string tool = toolItself(source);
    const fs::path memory = data / ".." / "pictures-made";
    const std::map<std::string, Made> before = readMade(memory);
    std::map<std::string, Made> now;
    struct Task {
        const Atlas* atlas;
        std::vector<Canvas> painted;
    };
    std::vector<Task> tasks;
    std::vector<std::pair<size_t, size_t>> pictures;
    for (const auto& [path, atlas] : sketch.atlases()) {
        const size_t from = contentOf(atlas, tool);
        const auto old = before.find(path);
        // The same hash isn't enough: an atlas is also made again when one of its sheets has been
        // deleted.
        const bool same = old != before.end() && old->second.from == from
            && std::all_of(old->second.files.begin(), old->second.files.end(),
                [&](const std::string& file) { return fs::exists(data / (file + ".png")); });
        if (same) {
            now[path] = old->second;
            continue;
        }
        // Creates the entry while there is one thread. The packing threads below then only look up
        // entries with at() and fill their own, without changing the map itself.
        now[path].from = from;
        // The task is appended after this loop, so the present size is already its index.
        for (size_t i = 0; i < atlas.pictures.size(); ++i)
            pictures.emplace_back(tasks.size(), i);
        // Has its full size from the start, so that threads can fill different places without a
        // lock.
        tasks.push_back({&atlas, std::vector<Canvas>(atlas.pictures.size())});
    }
    // Single pictures are shared out rather than atlases, so that one large atlas doesn't keep a
    // single core busy while others wait.
    onAllCores(pictures.size(), [&](size_t i) {
        const auto [task, picture] = pictures[i];
        tasks[task].painted[picture] = paint(tasks[task].atlas->pictures[picture]);
    });
    // Needs a round of its own, as an atlas can be packed only when the last of its pictures is
    // painted.
    onAllCores(tasks.size(),
        [&](size_t i) { now.at(tasks[i].atlas->path).files = pack(*tasks[i].atlas, tasks[i].painted, data); });

    removeLeftOver(before, now, data);
    writeMade(memory, now);
    if (!pictures.empty())
        std::cout << pictures.size() << " pictures drawn for " << tasks.size() << " atlases\n";
}

}

int main(int count, char** words)
try {
    if (count < 3) {
        std::cerr << "pictures SOURCE DATA [--sheets FOLDER [START-OF-ATLAS]]\n";
        return 2;
    }
    const fs::path source = words[1], data = words[2], art = source / "art";
    std::vector<Element> files;
    for (const char* kind : {".xml", ".svg"})
        for (const fs::path& file : descriptions(art, kind))
            files.push_back(Element::read(file));
    // Comes before any drawing, so a misspelt name stops the run with the old sheets untouched.
    checkSpelling(files);

    const Element fonts = Element::read(art / "fonts.xml");
    const Icons icons(source / "node_modules/@iconify-json/fluent-emoji-flat/icons.json");
    Lettering lettering(fonts, source / "node_modules");
    Sketch sketch(icons, lettering, art);
    // Templates are read before the descriptions that use them. The second loop finds the same
    // folder again and has to skip it, and the list of fonts too.
    for (const fs::path& file : descriptions(art / "templates"))
        sketch.read(file);
    for (const fs::path& file : descriptions(art))
        if (file.parent_path() != art / "templates" && file != art / "fonts.xml")
            sketch.read(file);

    // With this option the run ends after the contact sheets: nothing is copied to the data
    // folder, and neither the atlases nor the needs are touched.
    if (count > 4 && std::string(words[3]) == "--sheets") {
        std::vector<const Atlas*> shown;
        for (const auto& [path, atlas] : sketch.atlases())
            if (count < 6 || path.find(words[5]) != std::string::npos)
                shown.push_back(&atlas);
        // One after the other: the lettering belongs to one thread.
        for (const Atlas* atlas : shown)
            drawContactSheets(*atlas, lettering, words[4]);
        return 0;
    }
    copyFiles(fonts, source, data);
    drawChanged(sketch, source, data);
    checkNeeds(sketch, source / "src/life/story/Textures.h");
} catch (const std::exception& trouble) {
    std::cerr << trouble.what() << "\n";
    return 1;
}
