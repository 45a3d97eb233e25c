#include "features/cards/training/LevelUpgradeAnimation.h"

#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/Tween.h"
#include "features/cards/detail/CardSkillView.h"
#include "features/cards/training/CardTraining.h"
#include "features/cards/training/UpgradingLevelView.h"
#include "features/navigator/Live2DCharacter.h"
#include "framework/input/InputBlockController.h"
#include "master/cards/CardMaster.h"
#include "ui/animation/AnimationSequencer.h"
#include "ui/cards/CardParameterView.h"

REGISTER_COMPONENT(UpgradeAnimation);
REGISTER_COMPONENT(LevelUpgradeAnimation, UpgradeAnimation);
REGISTER_COMPONENT(CardUpgradeAnimation, LevelUpgradeAnimation);
REGISTER_COMPONENT(SkillUpgradeAnimation, LevelUpgradeAnimation);

using Shared::Objects::Card;

Task<> LevelUpgradeAnimation::AnimateAsync(Card cardBefore, Card cardAfter, int prevCharacterRank)
{
    constexpr float OkButtonX = -80;
    auto block = InputBlockController::BlockWithUsing();
    SetActive(true);
    GetNode()->GetOrAdd<CanvasGroup>()->SetAlpha(0);
    _diffModel = Initialize(cardBefore, cardAfter);
    _upgradingLevelView->SetData(*_diffModel);
    _upgradingLevelView->ShowRingOf(_diffModel->Before);

    // The training has succeeded already. So if the character cannot be loaded, the animation plays without it.
    if (co_await Outcome(_character->ShowAsync(cardAfter.Master(), 0)))
        _character->Talk(Live2DUIChatCategory::Training);
    SoundPlayer::SE().Play(OutgameSE::CardUpgrade);
    co_await _animation->PlayAsync(_diffModel->IsLevelUp() ? 1 : 0);

    CardTraining::ShowRankRewardsAsync(cardAfter, prevCharacterRank).Forget();
    co_await Animate(this, Animated::X(_okButton), OkButtonX, 0.3f);
    SoundExtensions::AddSE(_okButton->OnClick);
    block.Dispose();
    co_await _okButton->NextClick();
    _okButton->SetInteractable(false);
}

void LevelUpgradeAnimation::PlayGaugeAnimation(float duration)
{
    _upgradingLevelView->PlayGaugeAnimationAsync(*_diffModel, duration).Forget();
}

ExpDiffModel CardUpgradeAnimation::Initialize(const Card& cardBefore, const Card& cardAfter)
{
    _parameterView->SetData(cardBefore, cardAfter);
    return {cardBefore.Level, cardAfter.Level, cardAfter.LevelToExp()};
}

ExpDiffModel SkillUpgradeAnimation::Initialize(const Card& cardBefore, const Card& cardAfter)
{
    _skillView->SetData(cardAfter);
    return {cardBefore.SkillLevel, cardAfter.SkillLevel, cardAfter.SkillLevelToExp()};
}
