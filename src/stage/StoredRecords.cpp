#include "stage/StoredRecords.h"

#include "base/Log.h"

#include <sqlite3.h>

#include <filesystem>

namespace {

// Two files hold the same, and each write goes to both or to neither.
constexpr const char* FILES[] = {"main", "copy"};

class Statement {
public:
    Statement(sqlite3* file, const std::string& sql)
    {
        sqlite3_prepare_v2(file, sql.c_str(), -1, &_statement, nullptr);
    }
    ~Statement() { sqlite3_finalize(_statement); }
    Statement(const Statement&) = delete;
    Statement& operator=(const Statement&) = delete;

    Statement& bind(int place, const std::string& text)
    {
        sqlite3_bind_text(_statement, place, text.data(), int(text.size()), SQLITE_TRANSIENT);
        return *this;
    }
    Statement& bind(int place, sqlite3_int64 number)
    {
        sqlite3_bind_int64(_statement, place, number);
        return *this;
    }
    int step() { return _statement ? sqlite3_step(_statement) : SQLITE_ERROR; }
    bool run() { return step() == SQLITE_DONE; }
    std::string text(int column)
    {
        const auto* bytes = static_cast<const char*>(sqlite3_column_blob(_statement, column));
        return bytes ? std::string(bytes, std::size_t(sqlite3_column_bytes(_statement, column))) : std::string{};
    }
    sqlite3_int64 number(int column) { return sqlite3_column_int64(_statement, column); }

private:
    sqlite3_stmt* _statement = nullptr;
};

// Tells a text from one in which the disk has lost a bit.
sqlite3_int64 fingerprint(const std::string& text)
{
    uint64_t hash = 14695981039346656037u;
    for (const unsigned char c : text)
        hash = (hash ^ c) * 1099511628211u;
    return sqlite3_int64(hash);
}

void fingerprintInSql(sqlite3_context* context, int, sqlite3_value** values)
{
    const auto* bytes = static_cast<const char*>(sqlite3_value_blob(values[0]));
    const int size = sqlite3_value_bytes(values[0]);
    sqlite3_result_int64(context, fingerprint(bytes ? std::string(bytes, std::size_t(size)) : std::string{}));
}

bool run(sqlite3* file, const std::string& sql)
{
    return sqlite3_exec(file, sql.c_str(), nullptr, nullptr, nullptr) == SQLITE_OK;
}

bool isDamaged(const std::string& path)
{
    sqlite3* file = nullptr;
    sqlite3_open(path.c_str(), &file);
    sqlite3_busy_timeout(file, 2000);
    bool isBad = false;
    {
        Statement check(file, "PRAGMA quick_check(1)");
        const bool hasAnswer = check.step() == SQLITE_ROW;
        const int error = sqlite3_errcode(file);
        // Another program that writes just now is no damage.
        isBad = hasAnswer ? check.text(0) != "ok" : error == SQLITE_CORRUPT || error == SQLITE_NOTADB;
    }
    sqlite3_close(file);
    return isBad;
}

void setAside(const std::string& path)
{
    std::error_code error;
    for (int i = 1;; ++i) {
        const std::string kept = path + ".damaged" + std::to_string(i);
        if (std::filesystem::exists(kept, error))
            continue;
        std::filesystem::rename(path, kept, error);
        std::filesystem::rename(path + "-journal", kept + "-journal", error);
        logWarning("The file " + path + " was damaged; it is kept as " + kept);
        return;
    }
}

}

StoredRecords::StoredRecords(std::string path)
    : _path(std::move(path))
{
    for (const std::string& file : {_path, _path + ".copy"}) {
        if (isDamaged(file))
            setAside(file);
    }
    if (sqlite3_open(_path.c_str(), &_file) != SQLITE_OK) {
        logWarning("Nothing can be saved in " + _path);
        return;
    }
    sqlite3_busy_timeout(_file, 2000);
    Statement(_file, "ATTACH ? AS copy").bind(1, _path + ".copy").run();
    for (const std::string file : FILES) {
        run(_file, "PRAGMA " + file + ".synchronous = FULL");
        run(_file,
            "CREATE TABLE IF NOT EXISTS " + file
                + ".records (record TEXT, key TEXT, text TEXT, fingerprint INTEGER, PRIMARY KEY (record, key)) WITHOUT "
                  "ROWID");
    }
    // They hold sessions, and the lives of one player.
    for (const std::string& file : {_path, _path + ".copy"}) {
        std::error_code error;
        std::filesystem::permissions(
            file, std::filesystem::perms::owner_read | std::filesystem::perms::owner_write, error);
    }
    // What one has lost it takes over from the other, before that is damaged too.
    sqlite3_create_function(
        _file, "fingerprintOf", 1, SQLITE_UTF8 | SQLITE_DETERMINISTIC, nullptr, fingerprintInSql, nullptr, nullptr);
    for (const auto& [to, from] : {std::pair{FILES[0], FILES[1]}, {FILES[1], FILES[0]}}) {
        const auto whole
            = [](const std::string& row) { return "fingerprintOf(" + row + ".text) = " + row + ".fingerprint"; };
        run(_file,
            std::string{"INSERT OR REPLACE INTO "} + to + ".records SELECT * FROM " + from + ".records AS good WHERE "
                + whole("good") + " AND NOT EXISTS (SELECT 1 FROM " + to
                + ".records AS own WHERE own.record = good.record AND own.key = good.key AND " + whole("own") + ")");
    }
}

StoredRecords::~StoredRecords()
{
    sqlite3_close(_file);
}

std::optional<std::string> StoredRecords::read(const std::string& record, const std::string& key) const
{
    for (const std::string file : FILES) {
        Statement row(_file, "SELECT text, fingerprint FROM " + file + ".records WHERE record = ? AND key = ?");
        if (row.bind(1, record).bind(2, key).step() != SQLITE_ROW)
            continue;
        const std::string text = row.text(0);
        if (fingerprint(text) == row.number(1))
            return text;
        logWarning("The record " + record + " has lost letters in " + _path);
    }
    return std::nullopt;
}

bool StoredRecords::change(const std::function<bool(const std::string& file)>& step)
{
    const bool isDone = run(_file, "BEGIN IMMEDIATE") && step(FILES[0]) && step(FILES[1]) && run(_file, "COMMIT");
    if (!isDone && _file && !sqlite3_get_autocommit(_file))
        run(_file, "ROLLBACK");
    return isDone;
}

bool StoredRecords::write(const std::string& record, const std::string& key, const std::string& text)
{
    return change([&](const std::string& file) {
        return Statement(_file, "INSERT OR REPLACE INTO " + file + ".records VALUES (?, ?, ?, ?)")
            .bind(1, record)
            .bind(2, key)
            .bind(3, text)
            .bind(4, fingerprint(text))
            .run();
    });
}

bool StoredRecords::remove(const std::string& record, const std::string& key)
{
    bool wasThere = false;
    const bool isDone = change([&](const std::string& file) {
        const bool isGone = Statement(_file, "DELETE FROM " + file + ".records WHERE record = ? AND key = ?")
                                .bind(1, record)
                                .bind(2, key)
                                .run();
        wasThere = wasThere || sqlite3_changes(_file) > 0;
        return isGone;
    });
    return isDone && wasThere;
}
