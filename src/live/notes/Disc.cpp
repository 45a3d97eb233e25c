#include "live/notes/Disc.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Transform.h"
#include "engine/graphics/Graphic.h"
#include "live/notes/Note.h"
#include "live/sound/SoundManager.h"

#include <numbers>

REGISTER_COMPONENT(Disc);

namespace {

constexpr float DegreesPerSecond = -100;
constexpr float CenterStep = 8;
constexpr float PushDegrees = 52;
constexpr float PushSeconds = 0.3f;
constexpr float RimSeconds = 0.25f;
constexpr float RestingRimAlpha = 0.12f;

} // namespace

void Disc::OnEvaluated(Note& note, Evaluation evaluation)
{
    if (note.Data.LaneId != _laneId || !IsConnected(evaluation))
        return;
    if (note.Data.Type == NoteType::StopStart)
        _heldStop = &note;
    const bool goesBack = _secondsSinceHit < 0.45f && _pushDegrees > 0;
    _pushDegrees = !note.Data.IsPerfectOrBadType() ? 0 : goesBack ? -PushDegrees : PushDegrees;
    _secondsSinceHit = 0;
}

void Disc::Update()
{
    const float before = std::exchange(_songDegrees, SoflanManager.GetTime(_soundManager->Time) * DegreesPerSecond);
    if (_heldStop)
        _lagDegrees += _songDegrees - before;
    _secondsSinceHit = _heldStop ? 0 : _secondsSinceHit + Clock::Delta();

    const float swing = std::sin(Clamp01(_secondsSinceHit / PushSeconds) * std::numbers::pi_v<float>);
    const float degrees = _songDegrees - _lagDegrees + _pushDegrees * swing * std::exp(-5 * _secondsSinceHit);
    _record->SetTurn(degrees);
    _center->SetTurn(std::trunc(degrees / CenterStep) * CenterStep);
    _rim->SetTint(Color::White.WithAlpha(Lerp(1, RestingRimAlpha, _secondsSinceHit / RimSeconds)));
}
