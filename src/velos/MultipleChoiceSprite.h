#pragma once
#include "stage/Container.h"

class TickFormOption;

// A question's answers in a row or a column, exactly one of them chosen. Each
// choice sends "change", also of the one that was chosen before.
class MultipleChoiceSprite : public Container {
public:
    static constexpr int TYPE_ROW = 0;
    static constexpr int TYPE_COL = 1;

    // The first answer is chosen, in silence.
    MultipleChoiceSprite(int type, double width, double gap, double fontSize, const std::vector<std::string>& labels);

    void select(int index);
    void selectValue(const std::string& label); // one that isn't there changes nothing
    int selectedIndex() const;
    std::string selectedValue() const;

private:
    void choose(int index);

    std::vector<std::shared_ptr<TickFormOption>> _options;
};
