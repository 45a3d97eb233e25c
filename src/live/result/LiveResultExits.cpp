#include "live/result/LiveResultExits.h"

#include "app/links/DeepLinkManager.h"
#include "app/links/GoHome.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "features/events/common/EventTopPresenter.h"
#include "framework/appbase/Popup.h"
#include "live/result/AfterLiveStory.h"
#include "live/start/LiveStartInfo.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"

class ClubPresenter;
class MultiRoomSelectPresenter;
class PrivateMultiMatchingPresenter;
class RaidBossSelectPresenter;

CommonTextType LiveResultExits::LabelOfWayBack(Type backScene)
{
    if (backScene == Type::Of<MultiRoomSelectPresenter>())
        return CommonTextType::ToRoomSelect;
    if (backScene == Type::Of<ClubPresenter>())
        return CommonTextType::ToClub;
    if (backScene == Type::Of<RaidBossSelectPresenter>())
        return CommonTextType::ToRaidBossSelect;
    if (backScene == Type::Of<PrivateMultiMatchingPresenter>())
        return CommonTextType::Room;
    return CommonTextType::ToMusicSelect;
}

Task<> LiveResultExits::ReturnAsync(Type backScene)
{
    if (!co_await SceneManager::BackToAsync([backScene](Type screen) { return screen == backScene; })) {
        if (backScene != Type::Of<ClubPresenter>())
            co_return co_await ::GoHomeAsync();
        SceneLink::Open(LinkItems("Club"));
    }
    // Links stay disabled in a private room, because following one would leave the room.
    if (backScene != Type::Of<PrivateMultiMatchingPresenter>())
        DeepLinkManager::SetEnabled(true);
}

Task<> LiveResultExits::GoBackAsync(std::shared_ptr<LiveStartInfo> start)
{
    const bool isFromPrivateRoom = start->BackSceneType == Type::Of<PrivateMultiMatchingPresenter>();
    if (isFromPrivateRoom && start->IsRaid() && !start->Kind->RaidBossMaster()->IsValidTerm()) {
        co_await Popup().ShowOkPopupAsync(CommonTextType::RaidBossFinished);
        start->BackSceneType = Type::Of<RaidBossSelectPresenter>();
    }
    if (!co_await start->Kind->GoToOthersDjBoothOndemand())
        co_await ReturnAsync(start->BackSceneType);
}

Task<> LiveResultExits::GoHomeAsync(std::shared_ptr<LiveStartInfo> start)
{
    if (TutorialManager::IsMainTutorial())
        co_await TutorialManager::OnFinishLiveAsync();
    else if (co_await AfterLiveStory::PlayAsync(start))
        co_return;
    co_await ::GoHomeAsync();
}

Task<> LiveResultExits::GoToEventAsync()
{
    const EventMaster* event = EventMaster::GetCurrent();
    if (!event) {
        co_await Popup().ShowOkPopupAsync(CommonTextType::NoEventAvailableNow);
        co_return co_await ::GoHomeAsync();
    }
    co_await SceneManager::BackToAsync<EventTopPresenter>(
        [event](Ref<EventTopPresenter> screen) { return screen->InitializeAsync(event); });
}
