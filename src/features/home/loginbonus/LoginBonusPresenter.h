#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/widgets/Button.h"
#include "features/home/loginbonus/LoginBonusCell.h"
#include "framework/appbase/FadeModuleBase.h"
#include "shared/services/HomeRecords.h"

class MileageRankIcon;

// Shows today's stamps on the sheets of up to three login bonuses: the one that everybody gets, the one of the pass,
// and the one of the player's mileage rank. Meanwhile a random character greets the player: one from the player's
// cards, or one of the two people who run the café. At the end, the rewards are shown.
class LoginBonusPresenter : public FadeModuleBase {
public:
    using LoginBonuses = OrderedMap<int, Shared::Objects::LoginBonus>;

    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(LoginBonuses bonuses);
    // Completes when the player has seen the rewards and goes on.
    Task<> ShowAsync();

private:
    static constexpr float LongestArrival = 1;
    static constexpr float FirstStampInterval = 1;
    static constexpr float StampInterval = 0.4f;
    static constexpr float VoiceEndInterval = 0.4f;
    static constexpr float GetRewardInterval = 0.2f;
    // The sorting order of the character, who stands in front of the sheets and behind the rewards.
    static constexpr int NavigatorOrder = 104;

    std::array<Ref<LoginBonusCell>, 3> Cards() const;
    void ShowCard(const LoginBonusMaster* bonus, const Shared::Objects::LoginBonus& progress);
    Task<> ShowMileageCharacterAsync();
    Task<> PressStampsAsync(Task<> talk, CancelToken skip);
    Task<> PresentRewardsAsync(CancelToken skip);

    Wired<TextureImage> _background{this, "_background"};
    Wired<LoginBonusCell> _loginBonusCell{this, "_loginBonusCell"};
    Wired<LoginBonusCell> _passBonusCell{this, "_passBonusCell"};
    Wired<LoginBonusCell> _mileageBonusCell{this, "_mileageBonusCell"};
    Wired<MileageRankIcon> _mileageRankIcon{this, "_mileageRankIcon"};
    Wired<TextureImage> _mileageCharacterImage{this, "_mileageCharacterImage"};
    Wired<Node> _mileageOtherUI{this, "_mileageOtherUI"};
    Wired<Node> _noMileageOtherUI{this, "_noMileageOtherUI"};
    Wired<Node> _rewardGetBackpanel{this, "_rewardGetBackpanel"};
    Wired<LoginBonusRewardGetIcon> _rewardGetIconBase{this, "_rewardGetIconBase"};
    Wired<Button> _skipButton{this, "_skipButton"};
    Wired<Button> _nextButton{this, "_nextButton"};
    std::vector<Ref<LoginBonusRewardGetIcon>> _rewardGetIcons;
};
