#include "life/Outside.h"

#include <fstream>
#include <sstream>

Outside& Outside::instance()
{
    static Outside outside = [] {
        Outside alone;
        alone.newGameId = [id = 0]() mutable { return ++id; };
        return alone;
    }();
    return outside;
}
