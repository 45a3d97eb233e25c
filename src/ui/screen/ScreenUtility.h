#pragma once

#include "engine/app/Screen.h"

// How many pixels are rendered. Every resolution is a rate of the screen's own, so changes do not add up.
class ScreenUtility {
public:
    // For gestures; a usual value where the screen does not tell.
    static float DPI();
    static ScreenOrientation GetOrientation() { return Screen::Orientation(); }

    static void SetResolution(float rate) { Screen::SetRenderScale(rate); }
    // An index that Option::Resolutions does not have gives the full one. A small window keeps enough to be read.
    static void SetResolutionSetting(int index);
    static void SetOutGameResolution();
    static void SetInGameResolution();
    // Shrinks until the longer side has that many pixels, and never enlarges.
    static void SetResolutionToFixedSize(float size);
};
