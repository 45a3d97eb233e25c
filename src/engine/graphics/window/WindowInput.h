#pragma once

#include "engine/math/Box.h"

union SDL_Event;

namespace Engine {

// How the window's points, counted from its top left corner, become the screen's pixels from bottom left.
struct WindowMapping {
    Vector2 windowSize;
    Vector2 screenSize;

    // Where the screen is shown: as large as fits, in the middle. In whole points from bottom left.
    Box ShownArea() const;
    Vector2 ToScreen(Vector2 windowPoint) const;
    Vector2 ToWindow(Vector2 screenPoint) const;
};

// The screen that a window of so many pixels shows: all of it, but no closer to a square than 4:3.
Vector2 ScreenSizeFor(Vector2 windowPixels, bool isUpright);

// Passes an event of mouse, finger, key or text on to RawInput; others are left alone.
void ReportInput(const SDL_Event& event, const WindowMapping& mapping);

} // namespace Engine
