#include "features/events/raid/RaidBossAttackEffect.h"

#include "core/Random.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(RaidBossAttackEffect);

void RaidBossAttackEffect::Play()
{
    const auto within = [](float blur) { return Random::Shared().Float(-blur, blur); };
    _controlPoint->y = _defaultEndPosition->y + within(_controlPointBlur);
    _endPosition = *_defaultEndPosition + Vector3{within(_endPositionBlur), within(_endPositionBlur), 0};
    _beginTime = Clock::Time();
    _isHit = false;
    GetRect()->SetLocalPosition(_beginPosition);
    SetActive(true);
    _bulletAnimation->Play("bullet_move");
}

void RaidBossAttackEffect::Update()
{
    const auto time = float(Clock::Time() - _beginTime) / AnimationSeconds;
    if (time < 1) {
        const float way = time * (2 - time);
        GetRect()->SetLocalPosition(
            Lerp(Lerp(*_beginPosition, *_controlPoint, way), Lerp(*_controlPoint, _endPosition, way), way));
    } else if (!std::exchange(_isHit, true)) {
        _bulletAnimation->Play("bullet_hit");
    }
}
