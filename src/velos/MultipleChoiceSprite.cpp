#include "velos/MultipleChoiceSprite.h"

#include "velos/TickFormOption.h"

MultipleChoiceSprite::MultipleChoiceSprite(
    int type, double width, double gap, double fontSize, const std::vector<std::string>& labels)
{
    const bool isRow = type == TYPE_ROW;
    const double optionWidth = isRow ? width / double(labels.size()) : width;
    for (const std::string& label : labels) {
        const int index = int(_options.size());
        const auto option = addChild(std::make_shared<TickFormOption>(index, optionWidth, int(fontSize)));
        option->setText(label);
        if (isRow)
            option->setX(index * (optionWidth + gap));
        else
            option->setY(_options.empty() ? 0 : _options.back()->y() + _options.back()->visibleHeight() + gap);
        option->addEventListener(Event::TRIGGERED, this, [this, index](Event&) { choose(index); });
        _options.push_back(option);
    }
    if (!_options.empty())
        _options.front()->select(true);
}

void MultipleChoiceSprite::choose(int index)
{
    for (const auto& option : _options)
        option->select(option->index() == index);
    dispatchEventWith(Event::CHANGE);
}

void MultipleChoiceSprite::select(int index)
{
    _options.at(std::size_t(index))->dispatchEventWith(Event::TRIGGERED);
}

void MultipleChoiceSprite::selectValue(const std::string& label)
{
    for (const auto& option : _options) {
        if (option->text() == label) {
            select(option->index());
            return;
        }
    }
}

int MultipleChoiceSprite::selectedIndex() const
{
    for (const auto& option : _options) {
        if (option->isSelected())
            return option->index();
    }
    return -1;
}

std::string MultipleChoiceSprite::selectedValue() const
{
    const int index = selectedIndex();
    return index < 0 ? std::string{} : _options[std::size_t(index)]->text();
}
