#pragma once
#include <memory>

class MenuConfirmPopup;
class NewsTicker;

// What every screen shares, from the end of start-up on.
class Root {
public:
    Root() = delete;

    static void build();
    static void close();
    static bool isBuilt();

    static MenuConfirmPopup& confirmPopup(); // OK and Back
    static MenuConfirmPopup& yesNoPopup();
    static NewsTicker& newsTicker();
};
