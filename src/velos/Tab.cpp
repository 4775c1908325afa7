#include "velos/Tab.h"

#include "stage/TextField.h"

void Tab::setFontName(const std::string& name)
{
    title().setFontName(name);
}

void Tab::setFontSize(double size)
{
    title().setFontSize(size);
}

void Tab::setFontColor(uint32_t color)
{
    title().setColor(color);
}
