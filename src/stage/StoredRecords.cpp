#include "stage/StoredRecords.h"

#include "base/Log.h"
#include "stage/Http.h"

#include <array>
#include <cstdio>
#include <fcntl.h>
#include <filesystem>
#include <sys/stat.h>
#include <unistd.h>

namespace {

constexpr const char *COPY = ".copy", *UNFINISHED = ".new";
constexpr std::size_t BLOCK = 4096; // what a disk loses at once
constexpr off_t LARGEST = 64 << 20; // bytes; only a damaged file says that it is longer

// Tells a text from one in which the disk has lost a bit.
std::uint64_t hashOf(std::string_view text)
{
    std::uint64_t hash = 14695981039346656037u;
    for (const unsigned char c : text)
        hash = (hash ^ c) * 1099511628211u;
    return hash;
}

// The first line of a file.
std::string fingerprint(std::string_view text)
{
    std::array<char, 18> line;
    std::snprintf(line.data(), line.size(), "%016llx\n", static_cast<unsigned long long>(hashOf(text)));
    return line.data();
}

std::string_view textIn(std::string_view bytes)
{
    return bytes.substr(std::min(bytes.size(), bytes.find('\n') + 1));
}

bool isWhole(const std::string& bytes)
{
    return !bytes.empty() && bytes.starts_with(fingerprint(textIn(bytes)));
}

// A block that can't be read leaves a gap.
std::string readFile(const std::string& path)
{
    const int file = open(path.c_str(), O_RDONLY);
    struct stat about {};
    const bool isFile = file >= 0 && fstat(file, &about) == 0 && S_ISREG(about.st_mode) && about.st_size <= LARGEST;
    std::string bytes(isFile ? std::size_t(about.st_size) : 0, '\0');
    for (std::size_t at = 0; at < bytes.size(); at += BLOCK) {
        if (pread(file, &bytes[at], std::min(BLOCK, bytes.size() - at), off_t(at)) < 0)
            logWarning("A part of this file can't be read: " + path);
    }
    if (file >= 0)
        close(file);
    return bytes;
}

// There, but not for this player: a life that was copied back as somebody else.
bool isClosedFile(const std::string& file)
{
    const auto may = [](const std::string& path, int mode) { return access(path.c_str(), mode) == 0; };
    const std::string copy = file + COPY;
    return (may(file, F_OK) || may(copy, F_OK)) && !may(file, R_OK) && !may(copy, R_OK);
}

// It is hardly ever the same block twice: tries from which file to take each one
// in which the two differ.
std::string joined(const std::string& file, const std::string& copy)
{
    constexpr std::size_t MOST_BLOCKS = 10;
    std::vector<std::size_t> differing;
    for (std::size_t at = 0; file.size() == copy.size() && at < file.size(); at += BLOCK) {
        if (file.compare(at, BLOCK, copy, at, BLOCK) != 0)
            differing.push_back(at);
    }
    if (differing.size() > MOST_BLOCKS)
        return {};
    for (unsigned choice = 1; choice < 1u << differing.size(); ++choice) {
        std::string bytes = file;
        for (std::size_t i = 0; i < differing.size(); ++i) {
            if (choice >> i & 1)
                bytes.replace(differing[i], BLOCK, copy, differing[i], BLOCK);
        }
        if (isWhole(bytes))
            return bytes;
    }
    return {};
}

// Until it is on the disk itself, also if the power fails.
bool sync(int file)
{
    const bool isDone = file >= 0 && fsync(file) == 0;
    return file >= 0 && close(file) == 0 && isDone;
}

bool writeFile(const std::string& path, std::string_view bytes)
{
    const int file = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC, S_IRUSR | S_IWUSR);
    while (!bytes.empty()) {
        const ssize_t count = file < 0 ? -1 : write(file, bytes.data(), bytes.size());
        if (count <= 0)
            break;
        bytes.remove_prefix(std::size_t(count));
    }
    return sync(file) && bytes.empty();
}

}

StoredRecords::StoredRecords(std::string folder)
    : _folder(std::move(folder))
{
}

std::string StoredRecords::fileOf(const std::string& record, const std::string& key) const
{
    return _folder + "/" + Http::formBody({{record, key}}); // "simulator=1%2Fslot0"
}

// Both are complete before either takes its place.
bool StoredRecords::store(const std::string& file, const std::string& bytes) const
{
    std::error_code error;
    std::filesystem::create_directories(_folder, error);
    const std::string copy = file + COPY;
    if (isClosedFile(file)) {
        logWarning("This file belongs to somebody else: " + file);
        return false;
    }
    const bool isComplete = writeFile(copy + UNFINISHED, bytes) && writeFile(file + UNFINISHED, bytes);
    for (const std::string& path : {file, copy}) {
        if (!isComplete || std::rename((path + UNFINISHED).c_str(), path.c_str()) != 0)
            std::remove((path + UNFINISHED).c_str());
    }
    return isComplete && sync(open(_folder.c_str(), O_RDONLY));
}

std::optional<std::string> StoredRecords::read(const std::string& record, const std::string& key) const
{
    const std::string path = fileOf(record, key), file = readFile(path), copy = readFile(path + COPY);
    if (file.empty() && copy.empty())
        return std::nullopt;
    const bool isFileWhole = isWhole(file), isCopyWhole = copy == file ? isFileWhole : isWhole(copy);
    const std::string whole = isFileWhole ? file : isCopyWhole ? copy : joined(file, copy);
    if (whole.empty())
        logWarning("Both files are damaged: " + path);
    else if (!isFileWhole || !isCopyWhole) // two whole ones that differ: somebody is saving just now
        store(path, whole); // before the other one is damaged too
    return std::string{textIn(!whole.empty() ? whole : !file.empty() ? file : copy)};
}

bool StoredRecords::write(const std::string& record, const std::string& key, const std::string& text)
{
    return store(fileOf(record, key), fingerprint(text) + text) && read(record, key) == text;
}

bool StoredRecords::isClosed(const std::string& record, const std::string& key) const
{
    return isClosedFile(fileOf(record, key));
}

bool StoredRecords::remove(const std::string& record, const std::string& key)
{
    const std::string file = fileOf(record, key);
    if (isClosedFile(file))
        return false;
    const bool wasThere = std::remove(file.c_str()) == 0;
    return std::remove((file + COPY).c_str()) == 0 || wasThere;
}
