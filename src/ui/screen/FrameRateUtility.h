#pragma once

class FrameRateUtility {
public:
    static constexpr int DefaultRate = 60;

    // `index` is a position in Option::FrameRate. If it is invalid, the default rate is set.
    static void SetRate(int index);
    // For all screens except lives: applies the frame rate that the player has chosen in the options.
    static void SetOutGameRate();
    static void SetInGameRate();
};
