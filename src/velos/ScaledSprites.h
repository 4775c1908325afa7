#pragma once
#include <memory>
#include <string>

class DisplayObject;

// The frames of panels, popups, bubbles and bars, each at its usual width.
// Give one another width and its ends keep their shape.
class ScaledSprites {
public:
    ScaledSprites() = delete;

    static constexpr const char* LIFECARDS_DECK = "lifecards_deck";
    static constexpr const char* LIFECARD_BG = "lifecard_bg";
    static constexpr const char* WALLET_FRAME = "wallet_frame";
    static constexpr const char* BACKGROUND_UI = "background_ui";
    static constexpr const char* POPUP = "popup";
    static constexpr const char* POPUP_BIG = "popup_big";
    static constexpr const char* DIALOG_BUBBLE = "dialog_bubble";
    static constexpr const char* SPEECH_BUBBLE = "speech_bubble";
    static constexpr const char* ADVICE_BAR = "advice_bar";
    static constexpr const char* BTN_DROPDOWN = "btn_dropdown";
    static constexpr const char* HEADERBAR_LIFESTYLE = "headerbar_lifestyle";
    static constexpr const char* INCOME_BAR = "income_bar";
    static constexpr const char* TIMELINE = "timeline";
    static constexpr const char* TIMELINE_EMPTY = "timeline_empty";

    static std::shared_ptr<DisplayObject> getSprite(const std::string& name); // none for any other name
};
