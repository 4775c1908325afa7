#pragma once
#include "stage/Container.h"
#include "velos/WalletConstants.h"

class HistoryRecord;
class Row;

// What was booked, line by line: the day, what it was for, and the amount. The
// balance closes it.
class BookingTable : public Container {
public:
    BookingTable(double rowHeight, double fontSize);

    std::shared_ptr<DisplayObject> makeHeader() const; // stays where it is while the lines are scrolled

    void add(const HistoryRecord& record, int amount, uint32_t amountColor = WalletConstants::DEFAULT_FONT_COLOR);
    void addBalance(int balance);

private:
    std::shared_ptr<Row> makeRow(uint32_t background, uint32_t color) const;
    void addRow(const std::shared_ptr<Row>& row);

    const double _rowHeight, _fontSize;
};
