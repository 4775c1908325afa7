#include "stage/FileUtil.h"

#include "base/Text.h"
#include "stage/Device.h"

#include <fstream>

namespace fs = std::filesystem;

namespace {

// Its folder is made where it is missing.
fs::path placeFor(const fs::path& path)
{
    const fs::path file = FileUtil::getFile(path);
    std::error_code error;
    fs::create_directories(file.parent_path(), error);
    return file;
}

}

fs::path FileUtil::getFile(const fs::path& path)
{
    const fs::path folder = Device::instance().storageFolder();
    std::error_code error;
    const fs::path below = fs::relative(folder / path, folder, error);
    const bool isInside = !folder.empty() && !below.empty() && *below.begin() != "..";
    return isInside ? (folder / below).lexically_normal() : fs::path{};
}

std::optional<std::vector<fs::path>> FileUtil::getDirFiles(const fs::path& folder)
{
    std::vector<fs::path> files;
    std::error_code error;
    for (const auto& entry : fs::directory_iterator(getFile(folder), error))
        files.push_back(entry.path());
    return error ? std::nullopt : std::optional{files};
}

std::optional<std::string> FileUtil::readFile(const fs::path& path)
{
    const auto bytes = readFileByte(path);
    return bytes ? std::optional{fromLetters(toLetters(*bytes))} : std::nullopt;
}

std::optional<std::string> FileUtil::readFileByte(const fs::path& path)
{
    const fs::path file = getFile(path);
    std::error_code error;
    const auto size = fs::file_size(file, error);
    if (error)
        return std::nullopt;
    std::string bytes(size, '\0');
    std::ifstream stream(file, std::ios::binary);
    return stream.read(bytes.data(), std::streamsize(size)) ? std::optional{bytes} : std::nullopt;
}

// The old text stays until the new one is complete.
bool FileUtil::writeFile(const fs::path& path, const std::string& text)
{
    const fs::path file = placeFor(path), unfinished = file.string() + ".new";
    if (file.empty())
        return false;
    std::ofstream stream(unfinished, std::ios::binary);
    stream << text;
    stream.close();
    if (stream && moveFile(unfinished, file))
        return true;
    std::error_code error;
    fs::remove(unfinished, error);
    return false;
}

bool FileUtil::appendFile(const fs::path& path, const std::string& text)
{
    std::error_code error;
    const auto before = fs::exists(getFile(path), error) ? readFileByte(path) : "";
    return before && writeFile(path, *before + text);
}

bool FileUtil::moveFile(const fs::path& path, const fs::path& target)
{
    std::error_code error;
    fs::rename(getFile(path), placeFor(target), error);
    return !error;
}

bool FileUtil::backupFile(const fs::path& path, const fs::path& target)
{
    const fs::path file = getFile(path), backup = getFile(target);
    std::error_code error;
    if (!fs::exists(backup, error))
        return moveFile(path, target);
    const auto text = readFileByte(path);
    return file != backup && text && appendFile(target, *text) && fs::remove(file, error);
}
