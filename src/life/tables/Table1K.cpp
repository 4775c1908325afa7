#include "life/tables/Table1K.h"

#include "base/Money.h"
#include "base/Text.h"
#include "life/tables/TextTable.h"

int Cell::integer() const
{
    return clampToInt(number());
}

double Cell::number() const
{
    if (const int* value = std::get_if<int>(this))
        return *value;
    const double* value = std::get_if<double>(this);
    return value ? *value : 0;
}

std::string Cell::text() const
{
    const std::string* value = std::get_if<std::string>(this);
    return value ? *value : std::string{};
}

Cell cellOf(const Record& record, const std::string& column)
{
    const auto cell = record.find(column);
    return cell == record.end() ? Cell{} : cell->second;
}

Table1K::Table1K(std::vector<std::string> headers, std::vector<Record> rows)
    : _headers(std::move(headers))
    , _rows(std::move(rows))
{
    for (int row = 0; row < int(_rows.size()); ++row) {
        const auto name = _rows[std::size_t(row)].find("Name");
        if (name != _rows[std::size_t(row)].end())
            _rowOfName[name->second.text()] = row;
    }
}

Table1K Table1K::parse(const std::string& text)
{
    std::vector<TableRow> lines = tableRows(text, LineBreaks::REPLACE, 0);
    if (lines.size() < 2)
        return {};
    const TableRow types = lines[0];
    const TableRow headers = lines[1];
    lines.erase(lines.begin(), lines.begin() + 2);

    std::vector<Record> records;
    for (const TableRow& line : lines) {
        Record record;
        for (std::size_t column = 0; column < line.cells.size() && column < headers.cells.size(); ++column) {
            const std::string& cell = line[column];
            if (types[column] == "Integer")
                record[headers[column]] = clampToInt(toNumber(cell));
            else if (types[column] == "Number")
                record[headers[column]] = toNumber(cell);
            else if (types[column] == "String")
                record[headers[column]] = cell;
        }
        records.push_back(std::move(record));
    }
    return {headers.cells, std::move(records)};
}

const Record* Table1K::getObjectById(int row) const
{
    return row >= 0 && row < int(_rows.size()) ? &_rows[std::size_t(row)] : nullptr;
}

const Record* Table1K::getObject(const std::vector<Key>& keys) const
{
    std::vector<const Record*> left;
    for (const Record& row : _rows)
        left.push_back(&row);
    for (const Key& key : keys) {
        std::erase_if(left, [&](const Record* row) {
            const auto cell = row->find(key.name());
            return cell == row->end() || cell->second != key.value();
        });
        if (left.size() == 1)
            break;
    }
    return left.empty() ? nullptr : left.front();
}

Cell Table1K::getPropertyById(int row, const std::string& column) const
{
    const Record* record = getObjectById(row);
    return record ? cellOf(*record, column) : Cell{};
}

Cell Table1K::getPropertyByName(const std::string& name, const std::string& column) const
{
    const auto row = _rowOfName.find(name);
    return row == _rowOfName.end() ? Cell{} : getPropertyById(row->second, column);
}

Cell Table1K::getProperty(const std::vector<Key>& keys, const std::string& column) const
{
    const Record* record = getObject(keys);
    return record ? cellOf(*record, column) : Cell{};
}

std::vector<Cell> Table1K::getAllProperty(const std::string& column) const
{
    std::vector<Cell> cells;
    for (const Record& row : _rows)
        cells.push_back(cellOf(row, column));
    return cells;
}
