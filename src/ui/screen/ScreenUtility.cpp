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
    // The lowest resolution leaves 432 of the 1080 pixels of a phone. With fewer, texts cannot be read.
    SetQuality(index, 432);
}

void ScreenUtility::SetInGameResolution()
{
    // Players who lower the resolution in a live want speed. 288 pixels are just enough to read the pause menu.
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
