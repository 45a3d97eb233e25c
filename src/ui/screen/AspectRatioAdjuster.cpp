#include "ui/screen/AspectRatioAdjuster.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(AspectRatioAdjuster);

// In float and in this order, a screen of exactly the limit comes to exactly 1.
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
    const float rate = GetRate(_useNonDefaultRatio ? NonDefaultWideLimit() : WideLimit);
    const bool wasNarrowed = std::exchange(_isNarrowed, rate < 1);
    if (!_isNarrowed && !wasNarrowed)
        return;
    const float margin = _isNarrowed ? (1 - rate) / 2 : 0;
    GetRect()->SetAnchors({margin, 0}, {1 - margin, 1});
}
