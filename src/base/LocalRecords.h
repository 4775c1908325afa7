#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>

// What stays on the device between two runs: named records ("simulator",
// "mute_settings") of texts under keys. A write is either on the disk or it
// says false and has changed nothing.
class LocalRecords {
public:
    virtual ~LocalRecords() = default;

    virtual std::optional<std::string> read(const std::string& record, const std::string& key) const = 0;
    [[nodiscard]] virtual bool write(const std::string& record, const std::string& key, const std::string& text) = 0;
    virtual bool remove(const std::string& record, const std::string& key) = 0;
    // There is something, which reads as nothing because it belongs to somebody else.
    virtual bool isClosed(const std::string& /*record*/, const std::string& /*key*/) const { return false; }

    // The records of this run: in memory until the device hands over its own.
    static LocalRecords& instance();
    static void use(std::unique_ptr<LocalRecords> records);
};

// For settings and counters: one that was never written reads as empty, and one
// that can't be kept is no reason to stop the game.
std::string recall(const std::string& record, const std::string& key);
bool remember(const std::string& record, const std::string& key, const std::string& text);

// Forgets everything at the end: for tests, and for a device without a disk.
class LocalRecordsInMemory : public LocalRecords {
public:
    std::optional<std::string> read(const std::string& record, const std::string& key) const override;
    bool write(const std::string& record, const std::string& key, const std::string& text) override;
    bool remove(const std::string& record, const std::string& key) override;

private:
    std::map<std::pair<std::string, std::string>, std::string> _texts;
};
