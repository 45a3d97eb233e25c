#include "features/missions/panels/MissionAllCompleteRewardView.h"

#include "core/Log.h"
#include "features/missions/panels/MissionStampAnimation.h"
#include "master/missions/MissionMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/services/MissionRecords.h"
#include "ui/items/RewardIcon.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(MissionAllCompleteRewardView);

void MissionAllCompleteRewardView::SetData(const MissionPanelMaster* panel,
                                           const Shared::Services::MissionPanel* status)
{
    const Shared::Objects::Reward reward = panel->AllCompleteRewards().at(0)->ToReward();
    _icon->SetIconAsync(reward).Forget();
    _name->Run(reward.NameAndNum());
    _condition->Run(CommonTextTypeExtensions::Format(CommonTextType::ClearAllToGet, panel->Name));
    _completed->SetActive(status && status->State == AchieveState::Completed);
}

Task<> MissionAllCompleteRewardView::PlayJustCompleteAnimationAsync(const MissionPanelMaster* panel)
{
    // If the picture of the reward cannot be loaded, the animation plays without it, so that the player still learns
    // about the rewards.
    const Task<> icon = _animationIcon->SetIconAsync(panel->AllCompleteRewards().at(0)->ToReward());
    if (const auto loaded = co_await Outcome(icon); !loaded)
        LOG_WARNING("The picture of the reward for panel {} could not be loaded: {}", panel->Id,
                    MessageOf(loaded.Error()));
    co_await _justCompleteAnimation->PlayAsync();
    _completed->SetActive(true);
}
