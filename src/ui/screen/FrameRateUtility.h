#pragma once

class FrameRateUtility {
public:
    static constexpr int DefaultRate = 60;

    // `index` counts in Option::FrameRate. When it is invalid, the default rate is set.
    static void SetRate(int index);
    // Sets the rate that the player has chosen for the screens outside lives.
    static void SetOutGameRate();
    static void SetInGameRate();
};
