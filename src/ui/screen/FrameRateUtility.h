#pragma once

class FrameRateUtility {
public:
    static constexpr int DefaultRate = 60;

    // `index` is a position in Option::FrameRate. If it is invalid, the default rate is set.
    static void SetRate(int index);
    // Sets the rate that the player has chosen for all screens except lives.
    static void SetOutGameRate();
    static void SetInGameRate();
};
