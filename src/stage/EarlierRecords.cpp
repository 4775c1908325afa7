#include "stage/EarlierRecords.h"

#include "base/LocalRecords.h"
#include "base/Log.h"
#include "stage/StoredRecords.h"

#include <sqlite3.h>

#include <filesystem>

namespace {

std::string textOf(sqlite3_stmt* row, int column)
{
    const auto* bytes = static_cast<const char*>(sqlite3_column_blob(row, column));
    return bytes ? std::string(bytes, std::size_t(sqlite3_column_bytes(row, column))) : std::string{};
}

// False when it has to be tried again: there was no room, or another program had the
// file. What is damaged in it never gets better.
bool takeOver(const std::string& path, LocalRecords& records)
{
    std::error_code error;
    if (!std::filesystem::exists(path, error))
        return !error;
    sqlite3* database = nullptr;
    sqlite3_stmt* row = nullptr;
    bool isKept = true;
    int result = sqlite3_open_v2(path.c_str(), &database, SQLITE_OPEN_READWRITE, nullptr);
    if (result == SQLITE_OK)
        result = sqlite3_prepare_v2(database, "SELECT record, key, text, fingerprint FROM records", -1, &row, nullptr);
    while (row && (result = sqlite3_step(row)) == SQLITE_ROW) {
        const std::string record = textOf(row, 0), key = textOf(row, 1), text = textOf(row, 2);
        const bool isWhole = std::uint64_t(sqlite3_column_int64(row, 3)) == hashOf(text);
        if (isWhole && !records.read(record, key))
            isKept = records.write(record, key, text) && isKept;
    }
    sqlite3_finalize(row);
    sqlite3_close(database);
    return isKept && (result == SQLITE_DONE || result == SQLITE_CORRUPT || result == SQLITE_NOTADB);
}

}

void takeOverRecords(const std::string& database, LocalRecords& records)
{
    const std::string files[]{database, database + ".copy"};
    bool isKept = true;
    for (const std::string& file : files)
        isKept = takeOver(file, records) && isKept;
    if (!isKept) {
        logWarning("The lives in " + database + " can't be taken over yet");
        return;
    }
    std::error_code error; // most players have no such file
    for (const std::string& file : files)
        std::filesystem::rename(file, file + ".old", error);
}
