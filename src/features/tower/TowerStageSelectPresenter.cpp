#include "features/tower/TowerStageSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "features/tower/TowerBonusView.h"
#include "features/tower/TowerMusicSelectPresenter.h"
#include "features/tower/TowerStageListView.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "net/ApiClient.h"
#include "shared/api/ITowerService.h"
#include "shared/helpers/Collections.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(TowerStageSelectPresenter, StandardSceneBase);

Task<> TowerStageSelectPresenter::InitializeAsync(const TowerMaster* master)
{
    _titleHeaderModule->UpdateData(GetText(CommonTextType::Tower), master->Name);
    _bonusView->SetData(master);
    ShowTexture(master->GetBannerPath(), _banner);
    const auto highScores =
        co_await ApiClient::Create<Shared::Services::ITowerService>().GetHighScoresAsync(master->Id);

    _listView->Initialize();
    SoundExtensions::AddSE(_listView->OnSelected()).Subscribe(this, [](const TowerStageListData& floor) {
        SceneManager::LoadSceneAsync<TowerMusicSelectPresenter>([floor](Ref<TowerMusicSelectPresenter> screen) {
            return screen->InitializeAsync(floor);
        }).Forget();
    });

    std::vector<TowerStageListData> floors = FloorsOf(master, highScores);
    std::ranges::reverse(floors);
    const auto next = std::ranges::find(floors, TowerStageStatus::Available, &TowerStageListData::Status);
    const auto nextIndex = static_cast<int>(next - floors.begin());
    const bool hasNext = next != floors.end();
    _listView->SetList(std::move(floors));
    if (hasNext)
        _listView->CenterOn(nextIndex, 0);
}

std::vector<TowerStageListData> TowerStageSelectPresenter::FloorsOf(const TowerMaster* tower,
                                                                    const OrderedMap<int, int>& highScores)
{
    using enum TowerStageStatus;
    std::vector<TowerStageListData> floors;
    TowerStageStatus status = Cleared;
    for (const TowerStageMaster* floor : TowerStageMaster::GetList()) {
        if (floor->TowerPrimaryKey != tower->Id)
            continue;
        const int highScore = Orvel::Extensions::GetOrDefault(highScores, floor->Order);
        if (highScore < floor->TargetScore)
            status = status == Cleared ? Available : Locked;
        floors.push_back({floor, highScore, status});
    }
    return floors;
}

namespace {

const SceneLink towerStageSelectLink("TowerStageSelect", [](const LinkItems& items) {
    return SceneLink::With<TowerStageSelectPresenter>(
        [tower = TowerMaster::Get(items.RequiredNumber(1))](auto screen) { return screen->InitializeAsync(tower); });
});

class TowerStageSelectDebugStarter : public DebugStarterBase<TowerStageSelectPresenter> {
    Task<> InitializeAsync(Ref<TowerStageSelectPresenter> screen) override
    {
        return screen->InitializeAsync(
            TowerMaster::First([](const TowerMaster* tower) { return tower->IsValidTerm(); }));
    }
};

} // namespace

REGISTER_COMPONENT(TowerStageSelectDebugStarter);
