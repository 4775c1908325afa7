#pragma once
#include "velos/ListRow.h"

// Rows one below the other.
class List : public Container {
public:
    void addRow(std::shared_ptr<ListRow> row);
    void rearrange(); // after one opened, closed, appeared or vanished

    void init();
    void deinit();
    void update();
    void clear();

private:
    std::vector<std::shared_ptr<ListRow>> rows() const;
};
