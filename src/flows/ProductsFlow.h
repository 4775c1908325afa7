#pragma once
#include "events/pages/Flow.h"

struct TableRow;

// Products that the game explains but does not sell, one a page. Investments are
// also marked: how complicated, how soon money again, for how long.
class ProductsFlow : public Flow {
public:
    enum Kind { INVESTMENTS, INSURANCE };

    explicit ProductsFlow(Kind kind, bool isMoneyTools = false);

private:
    void buildPage(int product) override;
    void addWords(const std::string& text, double x, double y, double height);
    void addArrow(int product, bool isNext);
    void addMarks(const TableRow& product, double y);
    void addBars(int mark, double x, double y);

    const Kind _kind;
    const std::vector<TableRow>& _products;
};
