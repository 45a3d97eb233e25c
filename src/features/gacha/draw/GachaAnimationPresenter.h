#pragma once

#include "engine/tasks/CancelToken.h"
#include "features/gacha/draw/GachaPerformance.h"
#include "framework/appbase/FadeModuleBase.h"

class GachaAnimationAnniversarySilhouette;
class GachaAnimationCardAnimation;
class GachaAnimationCommonAnimation;
class GachaAnimationCountDownAnimation;
class GachaAnimationNextMemberAnimation;
class GachaAnimationPostEffectApplyer;
class GachaAnimationUnitFlavorAnimation;
class GachaAnimationWhoAreYouAnimation;
class GachaDrawData;

// Shows what was drawn, card by card, and then opens the results. Skipping passes over all but new cards of some worth.
class GachaAnimationPresenter : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    // Loads all that the cards need. When that fails, the results can still be shown.
    Task<> InitializeAsync(std::shared_ptr<GachaDrawData> draw);
    Task<> FinishOpenAsync() override;

protected:
    void OnDestroy() override;

private:
    using Model = std::shared_ptr<GachaAnimationModel>;

    Task<> LoadModelsAsync();
    void PrepareSteps();
    Task<> WarmUpPicturesAsync();

    Task<> PerformAsync();
    Task<> PlayCountDownAsync(bool isShutDown, bool isStageSpecial);
    Task<> ShowCardAsync(Model model, bool isAfterShutDown);
    // Tells whether the anniversary's rank-up has announced the card already.
    Task<bool> PlayNextMemberAnimation(Model model);
    Task<> PlayFlavorAnimation(Model model, CancelToken token);
    Task<> PlayAnniversaryAsync(Model model, bool isAnnounced);
    Task<> PlayCardAnimation(Model model, CancelToken token);

    Setting<std::vector<GachaPerformance::RankUpConfig>> _rankUpConfigs{this, "_rankUpConfigs"}; // by rarity
    Wired<GachaAnimationCommonAnimation[]> _startAnimations{this, "_startAnimations"};
    Wired<GachaAnimationCountDownAnimation[]> _countDownAnimations{this, "_countDownAnimations"};
    Wired<GachaAnimationNextMemberAnimation> _nextMemberAnimation{this, "_nextMemberAnimation"};
    Wired<GachaAnimationWhoAreYouAnimation> _whoAreYouAnimation{this, "_whoAreYouAnimation"};
    Wired<GachaAnimationAnniversarySilhouette> _anniversarySilhouette{this, "_anniversarySilhouette"};
    Wired<GachaAnimationUnitFlavorAnimation[]> _flavorAnimations{this, "_flavorAnimations"}; // by the units' logos
    Wired<GachaAnimationCardAnimation[]> _cardAnimations{this, "_cardAnimations"};           // by rarity
    Wired<GachaAnimationPostEffectApplyer> _effectApplyer{this, "_effectApplyer"};
    Wired<Button> _allSkipButton{this, "_allSkipButton"};
    std::shared_ptr<GachaDrawData> _gachaDrawData;
    GachaPerformance::Models _models;
    CancelSource _allSkipSource; // a new one for each card that is shown
};
