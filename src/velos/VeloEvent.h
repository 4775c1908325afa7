#pragma once

// What the widgets tell, by name, with the value that comes along.
struct VeloEvent {
    static constexpr const char* PRESSED = "pressed"; // one of several was chosen
    static constexpr const char* TOGGLE = "toggle"; // bool: is it selected now?
    static constexpr const char* CHANGE = "change"; // int: the selected tab
    static constexpr const char* SPIN = "spin"; // double: degrees turned since the last time
    // Told to what a scroller moves, in this order.
    static constexpr const char* CLEAR_TWEEN = "clear_tween"; // stop whatever else moves you
    static constexpr const char* START_DRAG = "start_drag";
    static constexpr const char* SCROLL = "scroll";
    static constexpr const char* STOP_DRAG = "stop_drag"; // it has come to rest
    static constexpr const char* NEW_CHILD_AT_CENTER = "new_child_at_center"; // DisplayObject*
};
