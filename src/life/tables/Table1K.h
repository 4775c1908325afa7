#pragma once
#include <map>
#include <string>
#include <variant>
#include <vector>

// A cell of a table that knows its columns' types, or nothing.
class Cell : public std::variant<std::monostate, int, double, std::string> {
public:
    using variant::variant;

    explicit operator bool() const { return index() != 0; }
    int integer() const; // 0 for what is no number
    double number() const;
    std::string text() const;
};

using Record = std::map<std::string, Cell>;
Cell cellOf(const Record& record, const std::string& column); // nothing for a column that it lacks

// "The record whose column `name` holds `value`."
class Key {
public:
    Key(std::string name, Cell value)
        : _name(std::move(name))
        , _value(std::move(value))
    {
    }

    const std::string& name() const { return _name; }
    const Cell& value() const { return _value; }

private:
    std::string _name;
    Cell _value;
};

// A table with typed columns, looked up by row, by name or by several keys.
class Table1K {
public:
    Table1K() = default;
    Table1K(std::vector<std::string> headers, std::vector<Record> rows);

    static Table1K parse(const std::string& text);

    const std::vector<std::string>& headers() const { return _headers; }

    // A row is known by its place from 0, never by its "ID".
    const Record* getObjectById(int row) const;
    // The keys narrow the choice one after the other; once a single record is
    // left it is the answer, whatever the later keys say.
    const Record* getObject(const std::vector<Key>& keys) const;

    Cell getPropertyById(int row, const std::string& column) const;
    Cell getPropertyByName(const std::string& name, const std::string& column) const;
    Cell getProperty(const std::vector<Key>& keys, const std::string& column) const;
    std::vector<Cell> getAllProperty(const std::string& column) const;

private:
    std::vector<std::string> _headers;
    std::vector<Record> _rows;
    std::map<std::string, int> _rowOfName;
};
