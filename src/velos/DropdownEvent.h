#pragma once

// What a picker and its sheet tell.
struct DropdownEvent {
    static constexpr const char* SHOW_START = "show_start";
    static constexpr const char* SHOW_END = "show_end"; // the sheet takes touches
    static constexpr const char* HIDE_START = "hide_start";
    static constexpr const char* HIDE_END = "hide_end";
    static constexpr const char* PICKER_DONE = "picker_done"; // the player has chosen, maybe the same again
    static constexpr const char* PICKER_CANCEL = "picker_cancel";
};
