#include "engine/app/Screen.h"

#include "engine/app/Frame.h"

#include <algorithm>

namespace Engine::Screen {

constinit Event<> OnChanged;

namespace {

constexpr int FramesToTurn = 3;
constexpr float SmallestRenderScale = 0.1f;

struct State {
    int width = 1920;
    int height = 1080;
    Margins unsafeMargins;
    float dotsPerInch = 0;
    float renderScale = 1;
    float fewestPixels = 0;
    bool keepsAwake = false;
    ScreenOrientation wantedOrientation = ScreenOrientation::Landscape;
    int framesUntilTurn = 0;
};

constinit State state;

void TurnWhenDue()
{
    if (state.framesUntilTurn == 0 || --state.framesUntilTurn > 0 || Orientation() == state.wantedOrientation)
        return;
    // The phone's left side in landscape is its top when the phone is upright. So left changes places with top, and
    // right with bottom.
    const Margins old = state.unsafeMargins;
    state.unsafeMargins = {old.top, old.left, old.bottom, old.right};
    SetSize(state.height, state.width);
}

const FrameHook turning(FrameStep::Collect, TurnWhenDue, Frame::Last);

} // namespace

int Width()
{
    return state.width;
}

int Height()
{
    return state.height;
}

Vector2 Size()
{
    return {static_cast<float>(state.width), static_cast<float>(state.height)};
}

Box SafeArea()
{
    const Margins& margins = state.unsafeMargins;
    const Vector2 size = Size();
    return {margins.left, margins.bottom, size.x - margins.left - margins.right, size.y - margins.top - margins.bottom};
}

float DotsPerInch()
{
    return state.dotsPerInch;
}

ScreenOrientation Orientation()
{
    return state.height > state.width ? ScreenOrientation::Portrait : ScreenOrientation::Landscape;
}

void RequestOrientation(ScreenOrientation orientation)
{
    state.wantedOrientation = orientation;
    if (state.framesUntilTurn == 0)
        state.framesUntilTurn = FramesToTurn;
}

void SetRenderScale(float factor, float fewestPixels)
{
    state.renderScale = std::max(SmallestRenderScale, factor);
    state.fewestPixels = fewestPixels;
}

float RenderScale()
{
    const float shorterSide = static_cast<float>(std::min(state.width, state.height));
    return std::max(state.renderScale, std::min(1.0f, state.fewestPixels / shorterSide));
}

void SetKeepAwake(bool keepAwake)
{
    state.keepsAwake = keepAwake;
}

bool KeepsAwake()
{
    return state.keepsAwake;
}

void SetSize(int width, int height)
{
    if (width <= 0 || height <= 0 || (width == state.width && height == state.height))
        return;
    state.width = width;
    state.height = height;
    OnChanged.Invoke();
}

void SetUnsafeMargins(Margins margins)
{
    state.unsafeMargins = margins;
    OnChanged.Invoke();
}

void SetDotsPerInch(float dotsPerInch)
{
    state.dotsPerInch = dotsPerInch;
}

} // namespace Engine::Screen
