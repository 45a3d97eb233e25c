#include "features/gacha/draw/reveal/GachaAnimationRarityStar.h"

#include "assets/sound/SoundPlayer.h"

REGISTER_COMPONENT(GachaAnimationRarityStar);

void GachaAnimationRarityStar::Setup(bool isAnniversary)
{
    SetActive(false);
    for (const Ref<Node>& star : _normalStars)
        star->SetActive(!isAnniversary);
    for (const Ref<Node>& star : _specialStars)
        star->SetActive(isAnniversary);
}

void GachaAnimationRarityStar::Show()
{
    SetActive(true);
    SoundPlayer::SE().Play(OutgameSE::GachaRarity);
}
