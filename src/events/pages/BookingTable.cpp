#include "events/pages/BookingTable.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/money/HistoryRecord.h"
#include "life/words/MiscText.h"
#include "stage/Fonts.h"
#include "stage/TextField.h"
#include "velos/Row.h"

namespace {

constexpr int PADDING = 10;
constexpr double WIDTH = Constants::WALLET_WIDTH - 2 * PADDING, DATE = 85, AMOUNT = 95, ITEM = WIDTH - DATE - AMOUNT;
constexpr const char* AMOUNT_CELL = "amount";

std::vector<Row::Cell> makeCells(const std::string& date, const std::string& item, const std::string& amount)
{
    return {RowStringData{date, DATE, TextField::LEFT}, RowStringData{item, ITEM, TextField::LEFT},
        RowStringData{amount, AMOUNT, TextField::RIGHT, AMOUNT_CELL}};
}

}

BookingTable::BookingTable(double rowHeight, double fontSize)
    : _rowHeight(rowHeight)
    , _fontSize(fontSize)
{
}

std::shared_ptr<DisplayObject> BookingTable::makeHeader() const
{
    const auto header = makeRow(WalletConstants::HEADER_BG_COLOR, WalletConstants::HEADER_FONT_COLOR);
    header->init(makeCells(MiscText::getText(MiscText::WALLET_DATE), MiscText::getText(MiscText::WALLET_ITEM),
        MiscText::getText(MiscText::WALLET_TRANSACTION)));
    return header;
}

void BookingTable::add(const HistoryRecord& record, int amount, uint32_t amountColor)
{
    const bool isOnSand = numChildren() % 2 == 0;
    const auto row
        = makeRow(isOnSand ? Constants::SAND_COLOR : Constants::PAPER_COLOR, WalletConstants::DEFAULT_FONT_COLOR);
    row->init(makeCells(record.dateString(), record.title(), dollars(amount)));
    static_cast<TextField&>(*row->childByName(AMOUNT_CELL)).setColor(amountColor);
    addRow(row);
}

void BookingTable::addBalance(int balance)
{
    const auto row = makeRow(WalletConstants::FOOTER_BG_COLOR, WalletConstants::FOOTER_FONT_COLOR);
    row->init({RowStringData{
        MiscText::getText(MiscText::WALLET_BALANCE) + ":  " + dollars(balance), WIDTH, TextField::RIGHT}});
    addRow(row);
}

std::shared_ptr<Row> BookingTable::makeRow(uint32_t background, uint32_t color) const
{
    return std::make_shared<Row>(
        Constants::WALLET_WIDTH, _rowHeight, PADDING, background, Fonts::POETSEN, _fontSize, color);
}

void BookingTable::addRow(const std::shared_ptr<Row>& row)
{
    row->setY(numChildren() * _rowHeight);
    addChild(row);
}
