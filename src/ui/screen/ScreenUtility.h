#pragma once

#include "engine/app/Screen.h"

// Sets how many pixels are rendered. Every resolution is a fraction of the screen's own, so repeated changes do not add
// up.
class ScreenUtility {
public:
    // The dots per inch of the screen, which gestures need. A typical value when the screen's own is unknown.
    static float DPI();
    static ScreenOrientation GetOrientation() { return Screen::Orientation(); }

    static void SetResolution(float rate) { Screen::SetRenderScale(rate); }
    // `index` counts in Option::Resolutions. When it is invalid, the full resolution is set. In a small window, the
    // resolution is lowered less, so that texts can still be read.
    static void SetResolutionSetting(int index);
    static void SetOutGameResolution();
    static void SetInGameResolution();
    // Lowers the resolution until the longer side has at most this many pixels. It never raises the resolution.
    static void SetResolutionToFixedSize(float size);
};
