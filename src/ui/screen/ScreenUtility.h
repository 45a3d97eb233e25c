#pragma once

#include "engine/app/Screen.h"

// The density and orientation of the screen, and the resolution in which the game is rendered. All resolutions are
// relative to the full resolution of the screen, so calling SetResolution(0.5f) twice still gives half of the full
// resolution.
class ScreenUtility {
public:
    // The dots per inch of the screen, which gestures need. If the screen does not tell, this is a typical value.
    static float DPI();
    static ScreenOrientation GetOrientation() { return Screen::Orientation(); }

    static void SetResolution(float rate) { Screen::SetRenderScale(rate); }
    // `index` is a position in Option::Resolutions. If it is invalid, the full resolution is set. In a small window,
    // the resolution is reduced less than usual, so that texts are still readable.
    static void SetResolutionSetting(int index);
    static void SetOutGameResolution();
    static void SetInGameResolution();
    // Reduces the resolution until the longer side has at most `size` pixels. Never increases it.
    static void SetResolutionToFixedSize(float size);
};
