#pragma once
#include "stage/TextField.h"

// One piece of news; a tap may lead to a page about it.
class NewsText : public TextField {
public:
    NewsText(double width, double height, const std::string& text, const std::string& fontName = "Verdana",
        double fontSize = 12, uint32_t color = 0);

    const std::string& link() const { return _link; }
    void setLink(std::string link) { _link = std::move(link); }

private:
    std::string _link;
};
