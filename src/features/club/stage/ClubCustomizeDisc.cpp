#include "features/club/stage/ClubCustomizeDisc.h"

#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(ClubCustomizeDisc);

void ClubCustomizeDisc::Update()
{
    constexpr float DegreesPerSecond = -100;
    _time += Clock::Delta();
    _record->SetTurn(_time * DegreesPerSecond);
    _center->SetTurn(std::trunc(_time * DegreesPerSecond / CenterStep) * CenterStep);
}
