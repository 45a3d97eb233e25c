#include "features/tower/TowerMusicSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "assets/sound/BGMAttribute.h"
#include "features/music/MusicSelectSaveData.h"
#include "features/music/detail/MusicDetailWindowView.h"
#include "features/music/select/MusicSelectModule.h"
#include "features/tower/LiveStartTowerInfo.h"
#include "features/tower/TowerDeckSelectPresenter.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "live/start/LiveStartInfo.h"

REGISTER_COMPONENT(TowerMusicSelectPresenter, StandardSceneBase).Mark(BGMAttribute::StartedByScreen());

Task<> TowerMusicSelectPresenter::InitializeAsync(TowerStageListData floor)
{
    _titleHeaderModule->UpdateData(CommonTextType::Tower, CommonTextType::MusicSelect);
    _detailWindow->OnDecide().Subscribe(this, [this, floor](const ChartItem& chart) {
        _musicSelectModule->StopScroll();
        const auto startInfo = std::make_shared<LiveStartInfo>(std::make_shared<LiveStartTowerInfo>(floor));
        startInfo->Charts = {chart};
        SceneManager::LoadSceneAsync<TowerDeckSelectPresenter>([startInfo](Ref<TowerDeckSelectPresenter> screen) {
            return screen->InitializeAsync(startInfo);
        }).Forget();
    });
    return _musicSelectModule->InitializeAsFilteredAsync(_detailWindow, floor.Master->MusicsPrimaryKey,
                                                         MusicSelectSaveData::Load().SingleDifficulty);
}

namespace {

class TowerMusicSelectDebugStarter : public DebugStarterBase<TowerMusicSelectPresenter> {
    Task<> InitializeAsync(Ref<TowerMusicSelectPresenter> screen) override
    {
        const auto* stage = LiveStartTowerInfo::CreateMock()->As<LiveStartTowerInfo>()->Master;
        return screen->InitializeAsync({stage, 0, TowerStageStatus::Available});
    }
};

} // namespace

REGISTER_COMPONENT(TowerMusicSelectDebugStarter);
