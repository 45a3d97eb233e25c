#include "master/events/EventMaster.h"

#include "features/events/common/EventTopPresenter.h"
#include "framework/scene/SceneManager.h"
#include "master/events/EventAggregationMaster.h"
#include "ui/items/RewardListPopup.h"

Task<> EventMaster::LoadTopSceneAsync() const
{
    return SceneManager::LoadSceneAsync<EventTopPresenter>(
        [event = this](Ref<EventTopPresenter> screen) { return screen->InitializeAsync(event); });
}

Task<> EventPointRewardMaster::ShowRewardPopupAsync(int aggregationId, int prevPoint, int currentPoint)
{
    return RewardListPopup::ShowAsync(CommonTextType::PointRewards, "",
                                      GetRewards(aggregationId, prevPoint, currentPoint));
}
