#include "assets/downloads/display/EbbingLake.h"

#include "assets/downloads/display/WardLanding.h"
#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Material.h"
#include "engine/text/Label.h"

REGISTER_COMPONENT(EbbingLake);

namespace {

// How far the water sinks in all, measured in steps of the stairs. It ends a little below the lowest doorstep, so that
// the waves do not reach the doorstep.
constexpr float StepsOfWater = 102;
// How quickly the water level follows the progress. A higher value is quicker.
constexpr float Pace = 9;
constexpr float BoatRollDegrees = 5;

} // namespace

void EbbingLake::Update()
{
    _drained = Lerp(_drained, _wanted, Pace * Clock::RealDelta());
    Show();
}

void EbbingLake::Show()
{
    const float drySteps = _drained * StepsOfWater;
    _water->SetHeight(_highWater - drySteps * _stepHeight);
    const Vector2 size = _waves->GetRect()->Size();
    _waves->GetMaterial()->SetVector("_Size", {size.x, size.y, 0, 0});
    _boat->SetTurn(BoatRollDegrees * std::sin(2 * Clock::RealTime()));
    _cityLights->SetAlpha(_drained);
    _wardLights->SetFillAmount(1 - _water->Height() / _highWater);

    for (; _openCount < _landings.size() && _landings[_openCount]->Step() <= drySteps; ++_openCount) {
        _landings[_openCount]->LightUp();
        if (_announcementText)
            _announcementText->SetText(_landings[_openCount]->Announcement());
    }
}
