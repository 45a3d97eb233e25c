#pragma once

#include "engine/math/Box.h"
#include "engine/math/Margins.h"
#include "engine/math/Vector2.h"
#include "engine/streams/Event.h"

namespace Engine {

enum class ScreenOrientation { Landscape, Portrait };

// The surface that the game is drawn on, in pixels from its bottom left corner. Without a window it is 1920 × 1080.
namespace Screen {

// After the size or the safe area has changed.
extern Event<> OnChanged;

int Width();
int Height();
Vector2 Size();

// The part that no notch or rounded corner covers.
Box SafeArea();

// 0 when unknown.
float DotsPerInch();

ScreenOrientation Orientation();

// Swaps the sides where needed. The change always arrives, some frames later.
void RequestOrientation(ScreenOrientation orientation);

// The resolution that is rendered, as a factor of the screen's. It scales the target, not the window. Of the shorter
// side at least the fewest pixels are left, or all that it has, whatever size the screen takes on.
void SetRenderScale(float factor, float fewestPixels = 0);
float RenderScale();

void SetKeepAwake(bool keepAwake);
bool KeepsAwake();

// For the window, the command line and tests.
void SetSize(int width, int height);
void SetUnsafeMargins(Margins margins);
void SetDotsPerInch(float dotsPerInch);

} // namespace Screen
} // namespace Engine
