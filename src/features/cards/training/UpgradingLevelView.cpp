#include "features/cards/training/UpgradingLevelView.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"

REGISTER_COMPONENT(UpgradingLevelView);

void UpgradingLevelView::SetData(const ExpDiffModel& model)
{
    _earningExpText->SetNumber(model.GetExp());
    _beforeLevelText->SetNumber(model.Before.Level.Value);
    _afterLevelText->SetNumber(model.After.Level.Value);
    _afterLevelText->SetActive(model.IsLevelUp());
    _remainingExpToNextLevelText->SetText(model.After.IsMaxLevel ? "--" : std::to_string(model.After.ExpToNextLevel));
    ShowRingOf(model.After);
}

Task<> UpgradingLevelView::PlayGaugeAnimationAsync(ExpDiffModel model, float duration)
{
    constexpr float MostLevels = 5;
    const float end = model.After.LevelAndProgress();
    const float start = std::max(model.Before.LevelAndProgress(), end - MostLevels);

    bool hasCheered = !model.IsLevelUp();
    const auto show = [&](float value) {
        const int level = static_cast<int>(value);
        SetRing(level, value - static_cast<float>(level));
        if (level == model.After.Level.Value && !std::exchange(hasCheered, true)) {
            SoundPlayer::SE().Play(OutgameSE::CardLevelUp);
            _levelUpAnimation->Play();
        }
    };
    show(start);
    co_await Animate(this, Animated::From(start, show), end, duration, {.ease = Ease::Linear});

    ShowRingOf(model.After);
    if (model.IsLevelUp())
        _loopAnimation->Play();
}

void UpgradingLevelView::SetRing(int level, float fill)
{
    _afterLevelGaugeText->SetNumber(level);
    _expBar->SetFillAmount(fill);
    _expLight->SetTurn(fill * -360);
}
