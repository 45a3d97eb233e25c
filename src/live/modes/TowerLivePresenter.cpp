#include "live/modes/TowerLivePresenter.h"

#include "core/Random.h"
#include "features/tower/LiveStartTowerInfo.h"
#include "framework/scene/DebugStarterBase.h"
#include "live/scene/LiveExit.h"
#include "live/scene/LiveMainPresenter.h"
#include "live/scene/NormalPauseManager.h"
#include "master/cards/CardMaster.h"
#include "net/ApiClient.h"
#include "shared/api/ITowerService.h"

class TowerLiveDebugStarter : public DebugStarterBase<TowerLivePresenter> {
    Task<> InitializeAsync(Ref<TowerLivePresenter> live) override
    {
        const auto start = LiveStartTowerInfo::CreateMock();
        co_await start->As<LiveStartTowerInfo>()->LoadDeckAsync();
        co_await live->InitializeAsync(start);
    }
};

REGISTER_COMPONENT(TowerLivePresenter, LiveScreenBase);
REGISTER_COMPONENT(TowerLiveDebugStarter);

std::vector<int> TowerLivePresenter::DrawDancerClothes(LiveStartInfo::Cards cards)
{
    constexpr std::size_t DancerCount = 4;
    std::vector<int> clothIds;
    while (!cards.empty() && clothIds.size() < DancerCount) {
        Random::Shared().Shuffle(cards);
        std::set<int> drawnPeople;
        for (const auto& card : cards) {
            if (clothIds.size() < DancerCount && drawnPeople.insert(card->Master()->CharacterPrimaryKey).second)
                clothIds.push_back(card->Master()->GetClothCardId(/*useUserCloth*/ false));
        }
    }
    return clothIds;
}

Task<> TowerLivePresenter::InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo)
{
    return LiveExit::LeaveOnFailure(startInfo, SetUpAsync(startInfo));
}

Task<> TowerLivePresenter::SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo)
{
    const auto floor = startInfo->As<LiveStartTowerInfo>();
    LiveStartInfo::Cards cards = floor->ValidCards();
    Random::Shared().Shuffle(cards);
    co_await _mainModule->InitializeAsync(startInfo, std::make_shared<NormalPauseManager>(startInfo),
                                          {LiveSkillModel::Of(cards), DrawDancerClothes(cards)});
    co_await floor->UpdateStatusAsync();
    _playId = co_await ApiClient::Create<Shared::Services::ITowerService>().StartAsync(
        floor->ToRequest(startInfo->ChartIds().at(0)));
}

Task<> TowerLivePresenter::PlayAsync()
{
    co_await LiveScreenBase::OpenAsync();
    co_await LiveScreenBase::PlayAsync();
}
