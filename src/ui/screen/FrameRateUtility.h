#pragma once

class FrameRateUtility {
public:
    static constexpr int DefaultRate = 60;

    // An index that Option::FrameRate does not have gives the default.
    static void SetRate(int index);
    // The one that the player has chosen for the screens outside lives.
    static void SetOutGameRate();
    static void SetInGameRate();
};
