#pragma once

#include "engine/math/Box.h"

union SDL_Event;

namespace Engine {

// Converts between points of the window, counted from its top left corner, and pixels of the game's screen, counted
// from bottom left.
struct WindowMapping {
    Vector2 windowSize;
    Vector2 screenSize;

    // Where the window shows the screen: as large as possible and in the middle. In whole points, counted from bottom
    // left.
    Box ShownArea() const;
    Vector2 ToScreen(Vector2 windowPoint) const;
    Vector2 ToWindow(Vector2 screenPoint) const;
};

// Returns the size of the game's screen in a window of this size. The width of the screen is at least 4/3 of its
// height, or at most 3/4 when the screen is upright. If the window has such proportions, the screen fills it. Otherwise
// a part of the window stays empty.
Vector2 ScreenSizeFor(Vector2 windowPixels, bool isUpright);

// Passes on events of the mouse, of fingers, keys and text to RawInput. Ignores all others.
void ReportInput(const SDL_Event& event, const WindowMapping& mapping);

} // namespace Engine
