#include "features/cards/illust/SDCharacter.h"

#include "core/Numbers.h"
#include "core/Random.h"

REGISTER_COMPONENT(SDCharacter);

Task<> SDCharacter::LoadAsync(int clothCardId, SDPose pose)
{
    _sprites = co_await Shared::Objects::Card::LoadSDSpriteAllAsync(clothCardId, false);
    ChangePose(pose);
}

void SDCharacter::ChangePose(SDPose pose)
{
    _mapCharacter->SetPicture(At(_sprites, std::to_underlying(pose)));
}

void SDCharacter::PlayIdle()
{
    _animation->Stop();
    _animation->State("Idle")->SetNormalizedTime(Random::Shared().Float());
    _animation->Play("Idle");
}

void SDCharacter::PlaySpin()
{
    _animation->Play("Spin");
}
