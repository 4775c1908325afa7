#include "base/LocalRecords.h"

#include "base/Log.h"

namespace {

std::unique_ptr<LocalRecords>& current()
{
    static std::unique_ptr<LocalRecords> records = std::make_unique<LocalRecordsInMemory>();
    return records;
}

}

LocalRecords& LocalRecords::instance()
{
    return *current();
}

void LocalRecords::use(std::unique_ptr<LocalRecords> records)
{
    current() = std::move(records);
}

std::string recall(const std::string& record, const std::string& key)
{
    return LocalRecords::instance().read(record, key).value_or("");
}

bool remember(const std::string& record, const std::string& key, const std::string& text)
{
    LocalRecords& records = LocalRecords::instance();
    const bool isKept = records.read(record, key) == text || records.write(record, key, text); // a disk is slow
    if (!isKept)
        logWarning("could not write " + record + "/" + key);
    return isKept;
}

std::optional<std::string> LocalRecordsInMemory::read(const std::string& record, const std::string& key) const
{
    const auto found = _texts.find({record, key});
    return found == _texts.end() ? std::nullopt : std::optional{found->second};
}

bool LocalRecordsInMemory::write(const std::string& record, const std::string& key, const std::string& text)
{
    _texts[{record, key}] = text;
    return true;
}

bool LocalRecordsInMemory::remove(const std::string& record, const std::string& key)
{
    return _texts.erase({record, key}) > 0;
}
