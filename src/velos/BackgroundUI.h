#pragma once
#include "stage/Container.h"

class TextField;

// The framed paper that fills the screen, with a large line at the top.
class BackgroundUI : public Container {
public:
    explicit BackgroundUI(const std::string& header = {});

    const std::string& header() const;
    void setHeader(const std::string& text);
    void setFontSize(int size);

private:
    std::shared_ptr<TextField> _header;
};
