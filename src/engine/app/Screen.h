#pragma once

#include "engine/math/Box.h"
#include "engine/math/Margins.h"
#include "engine/math/Vector2.h"
#include "engine/streams/Event.h"

namespace Engine {

enum class ScreenOrientation { Landscape, Portrait };

// The surface that the game is drawn on, in pixels from its bottom left corner. It is 1920 × 1080 until SetSize() is
// called.
namespace Screen {

// Raised after the size or the safe area has changed.
extern Event<> OnChanged;

int Width();
int Height();
Vector2 Size();

// The part that no notch or rounded corner covers.
Box SafeArea();

// 0 when unknown.
float DotsPerInch();

ScreenOrientation Orientation();

// Swaps width and height if necessary. The change takes effect some frames later.
void RequestOrientation(ScreenOrientation orientation);

// Sets the resolution at which the game is rendered, as a factor of the screen's resolution. Width() and Height() do
// not change. The shorter side of the rendered picture always has at least `fewestPixels` pixels, or as many as the
// screen if the screen has fewer. This limit also applies when the size of the screen changes later.
void SetRenderScale(float factor, float fewestPixels = 0);
float RenderScale();

void SetKeepAwake(bool keepAwake);
bool KeepsAwake();

// Only the window, the command line and tests call these.
void SetSize(int width, int height);
void SetUnsafeMargins(Margins margins);
void SetDotsPerInch(float dotsPerInch);

} // namespace Screen
} // namespace Engine
