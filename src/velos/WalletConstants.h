#pragma once
#include "base/Constants.h"

// The colours and sizes that the wallet, the tables and the charts share.
class WalletConstants {
public:
    WalletConstants() = delete;

    static constexpr uint32_t TAB_FONT_COLOR = 0xFFBDA8;
    static constexpr uint32_t GREEN_FONT_COLOR = 0x86AD2A; // money that came in
    static constexpr uint32_t RED_FONT_COLOR = 0xAB371E; // money that went out
    static constexpr uint32_t HEADER_BG_COLOR = Constants::SUBTITLE_FONT_COLOR;
    static constexpr uint32_t HEADER_FONT_COLOR = 0xFFFFFF;
    static constexpr uint32_t DEFAULT_BG_COLOR = 0xFFF9E6;
    static constexpr uint32_t DEFAULT_FONT_COLOR = Constants::SUBTITLE_FONT_COLOR;
    static constexpr uint32_t NEGATIVE_BG_COLOR = 0xB25B47; // debts
    static constexpr uint32_t NEGATIVE_FONT_COLOR = 0xFFFFFF;
    static constexpr uint32_t FOOTER_BG_COLOR = 0xD3B9A5;
    static constexpr uint32_t FOOTER_FONT_COLOR = Constants::SUBTITLE_FONT_COLOR;
    static constexpr double CHART_WIDTH = 360;
    static constexpr double CHART_HEIGHT = 180;
    static constexpr std::array<uint32_t, 5> PIE_CHART_COLORS{0xE27D63, 0x76B19B, 0x7778A4, 0xF7BA69, 0xD5E384};
};
