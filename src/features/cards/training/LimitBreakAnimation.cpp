#include "features/cards/training/LimitBreakAnimation.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"
#include "framework/input/InputBlockController.h"
#include "master/cards/CardMaster.h"
#include "shared/logic/CardIllusts.h"
#include "ui/animation/AnimationEventReceiver.h"
#include "ui/cards/RarityStarIcon.h"

REGISTER_COMPONENT(LimitBreakAnimation, UpgradeAnimation);

using Shared::Objects::Card;

Task<> LimitBreakAnimation::AnimateAsync(Card cardBefore, Card cardAfter, int)
{
    const auto block = InputBlockController::BlockWithUsing();
    const CardMaster* master = cardAfter.Master();
    for (const Ref<Graphic>& crystal : _crystals)
        crystal->SetColor(At(*_crystalColors, master->AttributePrimaryKey - 1));
    _stars->Show(cardBefore);
    _limitBreakRarityStar->SetColor(_stars->LimitBreakColorOf(master->RarityPrimaryKey));

    const bool wasUpgraded = Shared::Logic::HasIllust(cardBefore, CardIllustType::LimitBreak);
    if (wasUpgraded)
        cardBefore.IllustType = CardIllustType::LimitBreak;
    co_await LoadIllustrationsAsync(cardBefore, cardAfter);

    const auto play = [this](OutgameSE sound, std::string_view clip) {
        SoundPlayer::SE().Play(sound);
        return _animation->PlayToEnd(clip);
    };
    if (cardAfter.IllustType == CardIllustType::MaxLimitBreak)
        co_await play(OutgameSE::LimitBreakPremium, *_premiumClip);
    else if (wasUpgraded)
        co_await play(OutgameSE::LimitBreakDefault, *_noChangeClip);
    else
        co_await play(OutgameSE::LimitBreakCardChange, {});

    co_await _starAnimation->PlayToEnd();
    co_await LightNewStarAsync(cardBefore.LimitBreakCount);
}

// A picture that cannot be loaded is left out. An error would keep the player from seeing the results of the limit
// break, which the server has already carried out.
Task<> LimitBreakAnimation::LoadIllustrationsAsync(Card cardBefore, Card cardAfter)
{
    const auto before = co_await Outcome(cardBefore.LoadCardImageAsync());
    const auto after = co_await Outcome(_source.LoadAsync(cardAfter));
    _beforeImage->SetTexture(before ? *before : nullptr);
    _afterImage->SetTexture(after ? *after : nullptr);

    SetActive(true);
    cardBefore.AdjustCardIllustFullScreenPosition(*_beforeImage->GetRect());
    cardAfter.AdjustCardIllustFullScreenPosition(*_afterImage->GetRect());
}

Task<> LimitBreakAnimation::LightNewStarAsync(int slot)
{
    constexpr float SlotPitch = 80;
    _newStar->GetRect()->SetWorldPosition(GetRect()->WorldPosition());
    _newStarEventReceiver->OnTrigger().Subscribe(this, [this, slot] {
        Animate(this, Animated::LocalPosition(_newStar), {0, SlotPitch * static_cast<float>(slot), 0}, 0.5f);
    });
    return _newStar->PlayToEnd();
}
