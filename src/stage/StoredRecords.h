#pragma once
#include "base/LocalRecords.h"

struct sqlite3;

// The local records in one file. Each write is on the disk, or it has said
// false and changed nothing. A file that can't be read is set aside under
// another name, never deleted.
class StoredRecords : public LocalRecords {
public:
    explicit StoredRecords(std::string path);
    ~StoredRecords() override;

    std::optional<std::string> read(const std::string& record, const std::string& key) const override;
    [[nodiscard]] bool write(const std::string& record, const std::string& key, const std::string& text) override;
    bool remove(const std::string& record, const std::string& key) override;

private:
    void open();
    void close();

    std::string _path;
    sqlite3* _file = nullptr;
};
