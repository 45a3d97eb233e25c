#include "features/events/EventNextRewardView.h"

#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "ui/items/RewardIcon.h"

REGISTER_COMPONENT(EventNextRewardView, LiveResultAnimationPanelBase);

void EventNextRewardView::SetData(const EventAggregationBaseMaster* aggregation, int points)
{
    const auto ahead = EventPointRewardMaster::Where([&](const EventPointRewardMaster* row) {
        return row->AggregationPrimaryKey == aggregation->Id && points < row->RequiredPoint;
    });
    _progress->SetActive(!ahead.empty());
    _complete->SetActive(ahead.empty());
    if (ahead.empty())
        return;

    const EventPointRewardMaster* next = std::ranges::min(ahead, {}, &EventPointRewardMaster::RequiredPoint);
    const Shared::Objects::Reward reward = next->ToReward();
    _nextRewardStillNeededPoints->SetNumber(next->RequiredPoint - points);
    _nextRewardIcon->SetIconAsync(reward).Forget();
    _nextRewardName->SetText(reward.NameAndNum());
    if (_eventFinishedObject)
        _eventFinishedObject->SetActive(!aggregation->Event()->IsOpeningTerm());
}
