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

// Plays the animation of a draw, card by card, and then opens the results. The skip button jumps to the next card that
// the player did not own before, and whose rarity is at least LeastUnskippedRarity. If there is none, the button jumps
// to the results.
class GachaAnimationPresenter : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    // Loads everything that the animation needs. If this fails, the caller can still open the results.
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
    // Returns true if the special rank-up of the rarest cards was played. In this case, `_whoAreYouAnimation` is left
    // out, because the player already knows that such a card is coming.
    Task<bool> PlayNextMemberAnimation(Model model);
    Task<> PlayFlavorAnimation(Model model, CancelToken token);
    Task<> PlayAnniversaryAsync(Model model, bool isAnnounced);
    Task<> PlayCardAnimation(Model model, CancelToken token);

    Setting<std::vector<GachaPerformance::RankUpConfig>> _rankUpConfigs{this, "_rankUpConfigs"}; // indexed by rarity
    Wired<GachaAnimationCommonAnimation[]> _startAnimations{this, "_startAnimations"};
    Wired<GachaAnimationCountDownAnimation[]> _countDownAnimations{this, "_countDownAnimations"};
    Wired<GachaAnimationNextMemberAnimation> _nextMemberAnimation{this, "_nextMemberAnimation"};
    Wired<GachaAnimationWhoAreYouAnimation> _whoAreYouAnimation{this, "_whoAreYouAnimation"};
    Wired<GachaAnimationAnniversarySilhouette> _anniversarySilhouette{this, "_anniversarySilhouette"};
    // Indexed by the band's ImageIndex().
    Wired<GachaAnimationUnitFlavorAnimation[]> _flavorAnimations{this, "_flavorAnimations"};
    Wired<GachaAnimationCardAnimation[]> _cardAnimations{this, "_cardAnimations"}; // indexed by rarity
    Wired<GachaAnimationPostEffectApplyer> _effectApplyer{this, "_effectApplyer"};
    Wired<Button> _allSkipButton{this, "_allSkipButton"};
    std::shared_ptr<GachaDrawData> _gachaDrawData;
    GachaPerformance::Models _models;
    CancelSource _allSkipSource; // cancelled by the skip button; each card that is shown gets a new one
};
