#include "master/events/EventMaster.h"

#include "features/events/IEventTopScreen.h"
#include "framework/scene/SceneManager.h"
#include "master/events/EventAggregationMaster.h"
#include "ui/items/RewardListPopup.h"

Task<> EventMaster::LoadTopSceneAsync() const
{
    return SceneManager::LoadSceneAsync(IEventTopScreen::SceneName, [event = this](Ref<Orvel::Scene::IModule> screen) {
        return screen.As<IEventTopScreen>()->InitializeAsync(event);
    });
}

Task<> EventPointRewardMaster::ShowRewardPopupAsync(int aggregationId, int prevPoint, int currentPoint)
{
    return RewardListPopup::ShowAsync(CommonTextType::PointRewards, "",
                                      GetRewards(aggregationId, prevPoint, currentPoint));
}
