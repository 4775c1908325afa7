#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <vector>

// Texts as plain files in the storage folder of the device. Paths begin there,
// and one that leads elsewhere is refused. What can't be done gives nothing or
// false.
class FileUtil {
public:
    FileUtil() = delete;
    using Path = std::filesystem::path;

    static Path getFile(const Path& path); // the whole path; empty when refused
    static std::optional<std::vector<Path>> getDirFiles(const Path& folder);

    static std::optional<std::string> readFile(const Path& path); // broken bytes become U+FFFD
    static std::optional<std::string> readFileByte(const Path& path); // as they are
    [[nodiscard]] static bool writeFile(const Path& path, const std::string& text);
    [[nodiscard]] static bool appendFile(const Path& path, const std::string& text);

    // To the target: in place of what is there, or at its end.
    [[nodiscard]] static bool moveFile(const Path& path, const Path& target);
    [[nodiscard]] static bool backupFile(const Path& path, const Path& target);
};
