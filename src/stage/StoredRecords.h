#pragma once
#include "base/LocalRecords.h"

// The local records on the disk, each in a file and a copy that only their owner
// can read. Nothing has to be set up first, so a disk that was full or locked
// serves again as soon as it can.
class StoredRecords : public LocalRecords {
public:
    explicit StoredRecords(std::string folder);

    // Where both files are damaged, what is left of them together. If that is not
    // all, whoever asked will see it as they would see what a player has edited.
    std::optional<std::string> read(const std::string& record, const std::string& key) const override;
    [[nodiscard]] bool write(const std::string& record, const std::string& key, const std::string& text) override;
    bool remove(const std::string& record, const std::string& key) override;
    bool isClosed(const std::string& record, const std::string& key) const override;

private:
    std::string fileOf(const std::string& record, const std::string& key) const;
    bool store(const std::string& file, const std::string& bytes) const;

    std::string _folder;
};
