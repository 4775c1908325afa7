#include "base/LocalRecords.h"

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
