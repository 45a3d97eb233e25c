#include "features/missions/MissionCompletedCell.h"

#include "engine/tasks/Waits.h"
#include "engine/text/Label.h"
#include "master/missions/MissionMaster.h"
#include "ui/items/RewardIcon.h"

REGISTER_COMPONENT(MissionCompletedCell, HorizontalSlidingCell);
REGISTER_COMPONENT(MissionCompletedView);

void MissionCompletedCell::Initialize(const IMissionDetail& item)
{
    _groupText->SetText(item.NotifyGroupName());
    _titleText->SetText(item.Title());

    const RewardMaster* reward = At(item.Rewards(), 0);
    _checkMark->SetActive(reward == nullptr);
    _rewardIcon->SetActive(reward != nullptr);
    _whereToGetIt->SetActive(reward != nullptr);
    if (reward)
        _rewardIcon->SetIconAsync(reward->ToReward()).Forget();
}

Task<> MissionCompletedCell::WaitStandbyAnimationAsync(CancelToken token)
{
    constexpr float StaySeconds = 1;
    return Delay(StaySeconds, token);
}
