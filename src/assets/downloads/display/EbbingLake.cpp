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

// How many steps the water sinks. The stairs have a little fewer, so that the last doorstep comes clear of the waves.
constexpr float StepsOfWater = 102;
// How fast the water follows the progress: the share of the remaining way that it would cover in a second at its
// present speed.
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
