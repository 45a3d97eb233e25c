#include "ui/screen/ScreenUtility.h"

#include "core/Numbers.h"
#include "framework/appbase/Option.h"

namespace {

void SetQuality(int index, float fewestPixels)
{
    const float rate = At(Option::Resolutions, index);
    Screen::SetRenderScale(rate > 0 ? rate : 1, fewestPixels);
}

} // namespace

float ScreenUtility::DPI()
{
    constexpr float UsualDensity = 264;
    return Screen::DotsPerInch() > 0 ? Screen::DotsPerInch() : UsualDensity;
}

void ScreenUtility::SetResolutionSetting(int index)
{
    // Keeps at least 432 pixels on the shorter side, otherwise texts could not be read. On a phone with 1080 pixels,
    // the lowest resolution has exactly 432 pixels.
    SetQuality(index, 432);
}

void ScreenUtility::SetInGameResolution()
{
    // Players who lower the resolution for lives want speed more than quality. 288 pixels on the shorter side are just
    // enough to read the pause menu.
    SetQuality(Option::Current().ResolutionIndex, 288);
}

void ScreenUtility::SetOutGameResolution()
{
    SetResolutionSetting(Option::Current().OutGameResolutionIndex);
}

void ScreenUtility::SetResolutionToFixedSize(float size)
{
    const float rate = size / std::max(Screen::Size().x, Screen::Size().y);
    if (rate < Screen::RenderScale())
        SetResolution(rate);
}
