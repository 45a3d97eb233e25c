#include "ui/screen/FrameRateUtility.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "framework/appbase/Option.h"

void FrameRateUtility::SetRate(int index)
{
    const int rate = At(Option::FrameRate, index);
    Clock::SetTargetRate(rate > 0 ? rate : DefaultRate);
}

void FrameRateUtility::SetOutGameRate()
{
    SetRate(Option::Current().OutGameFrameRateIndex);
}

void FrameRateUtility::SetInGameRate()
{
    Clock::SetTargetRate(DefaultRate);
}
