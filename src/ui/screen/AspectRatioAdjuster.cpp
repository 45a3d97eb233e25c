#include "ui/screen/AspectRatioAdjuster.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(AspectRatioAdjuster);

namespace {

const HookUp widest(Canvas::WidthShare, [] { return std::optional(AspectRatioAdjuster::GetRate()); });

} // namespace

// At the widest allowed ratio, the result should be 1. For 2380 x 1080 pixels, it is exactly 1. For some other screens
// with the same ratio, such as 3570 x 1620, it is slightly below 1 because of rounding, so they count as too wide.
float AspectRatioAdjuster::GetRate(float wideLimit)
{
    return wideLimit / Screen::Size().x * Screen::Size().y;
}

void AspectRatioAdjuster::OnStart()
{
    Apply();
    Screen::OnChanged.Add(this, [this] { Apply(); });
}

float AspectRatioAdjuster::NonDefaultWideLimit() const
{
    return static_cast<float>(_nonDefaultRatioWidth) / static_cast<float>(_nonDefaultRatioHeight);
}

void AspectRatioAdjuster::Apply()
{
    // GetRate() returns a share of the screen's width, but `rate` must be a share of the canvas's width. On a very wide
    // screen, the canvas is narrower than the screen. So the node's share of the screen is divided by the canvas's
    // share of the screen.
    const float rate = _useNonDefaultRatio ? GetRate(NonDefaultWideLimit()) / std::min(GetRate(), 1.0f) : 1;
    const bool wasNarrowed = std::exchange(_isNarrowed, rate < 1);
    if (!_isNarrowed && !wasNarrowed)
        return;
    const float margin = _isNarrowed ? (1 - rate) / 2 : 0;
    GetRect()->SetAnchors({margin, 0}, {1 - margin, 1});
}
