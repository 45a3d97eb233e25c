#include "features/missions/panels/MissionStampAnimation.h"

#include "engine/input/Input.h"
#include "framework/extensions/AnimationExtensions.h"

REGISTER_COMPONENT(MissionStampAnimation);

Task<> MissionStampAnimation::PlayAsync()
{
    SetActive(true);
    co_await _player->PlayToEnd();
    SetActive(false);
}

void MissionStampAnimation::Update()
{
    if (_player->IsPlaying() && Pointer::Pressed())
        Orvel::Extensions::AnimationExtensions::Skip(_player);
}
