#pragma once

#include "engine/scene/Operation.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "features/cards/training/UpgradeAnimation.h"
#include "ui/gauges/ExpDiffModel.h"

class AnimationSequencer;
class CardParameterView;
class CardSkillView;
class Live2DCharacter;
class UpgradingLevelView;

// The animation after a training that gives experience. The card's character says something while the ring of
// experience fills. The animation ends when the player presses OK.
class LevelUpgradeAnimation : public UpgradeAnimation {
public:
    Task<> AnimateAsync(Shared::Objects::Card cardBefore, Shared::Objects::Card cardAfter,
                        int prevCharacterRank) override;

protected:
    // Fills the views that only the derived class has. Returns the experience before and after the training.
    virtual ExpDiffModel Initialize(const Shared::Objects::Card& cardBefore,
                                    const Shared::Objects::Card& cardAfter) = 0;

private:
    void PlayGaugeAnimation(float duration);

    // Sequence 0 is for a training without a new level, 1 for one with a new level.
    Wired<AnimationSequencer> _animation{this, "_animation"};
    Wired<Live2DCharacter> _character{this, "_character"};
    Wired<UpgradingLevelView> _upgradingLevelView{this, "_upgradingLevelView"};
    Wired<Button> _okButton{this, "_okButton"};
    Operation _playGauge{this, "PlayGaugeAnimation", [this](float duration) { PlayGaugeAnimation(duration); }};
    std::optional<ExpDiffModel> _diffModel;
};

class CardUpgradeAnimation : public LevelUpgradeAnimation {
    ExpDiffModel Initialize(const Shared::Objects::Card& cardBefore, const Shared::Objects::Card& cardAfter) override;

    Wired<CardParameterView> _parameterView{this, "_parameterView"};
};

class SkillUpgradeAnimation : public LevelUpgradeAnimation {
    ExpDiffModel Initialize(const Shared::Objects::Card& cardBefore, const Shared::Objects::Card& cardAfter) override;

    Wired<CardSkillView> _skillView{this, "_skillView"};
};
