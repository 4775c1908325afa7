#pragma once
#include "base/LocalRecords.h"

#include <functional>

struct sqlite3;

// The local records on the disk, in a file and its copy. Each write is in both,
// or it has said false and changed nothing. A damaged file is set aside under
// another name, never deleted, and the other one steps in.
class StoredRecords : public LocalRecords {
public:
    explicit StoredRecords(std::string path);
    ~StoredRecords() override;

    std::optional<std::string> read(const std::string& record, const std::string& key) const override;
    [[nodiscard]] bool write(const std::string& record, const std::string& key, const std::string& text) override;
    bool remove(const std::string& record, const std::string& key) override;

private:
    bool change(const std::function<bool(const std::string& file)>& step);

    std::string _path;
    sqlite3* _file = nullptr;
};
