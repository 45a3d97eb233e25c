#include "framework/adv/character/Live2DCharacterLipSyncInput.h"

#include "assets/sound/players/VoicePlayer.h"
#include "core/Numbers.h"
#include "engine/app/Clock.h"

namespace Orvel::Addons::Live2D {
namespace {

// Returns the next value on the way to `target`, moving like a critically damped spring, which never overshoots. The
// current speed is kept in `velocity`.
float SmoothDamp(float value, float target, float& velocity, float smoothTime, float seconds)
{
    const float pace = 2 / std::max(smoothTime, 0.0001f);
    const float x = pace * seconds;
    const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    const float distance = value - target;
    const float change = (velocity + pace * distance) * seconds;
    const float left = (distance + change) * decay;
    if (left * distance < 0) {
        velocity = 0;
        return target;
    }
    velocity = (velocity - pace * change) * decay;
    return target + left;
}

} // namespace

REGISTER_COMPONENT(Live2DCharacterLipSyncInput);

void Live2DCharacterLipSyncInput::Initialize(std::shared_ptr<Sound::VoicePlayer> player)
{
    RmsGetter = [player = std::move(player)] { return player->GetRms(); };
}

void Live2DCharacterLipSyncInput::Update()
{
    if (!RmsGetter)
        return;
    _lastRms = SmoothDamp(_lastRms, Clamp01(RmsGetter() * *Gain), _velocityBuffer, *Smoothing * 0.1f, Clock::Delta());
    _target->Actor().SetMouthOpening(_lastRms);
}

// Resets the loudness, so that the mouth is shut when the next voice begins.
void Live2DCharacterLipSyncInput::OnInactive()
{
    _lastRms = _velocityBuffer = 0;
}

} // namespace Orvel::Addons::Live2D
