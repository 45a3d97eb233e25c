#include "features/music/prepare/SingleMusicSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "assets/sound/BGMAttribute.h"
#include "features/events/raid/RaidLive.h"
#include "features/music/detail/MusicDetailWindowView.h"
#include "features/music/prepare/LiveDeckSelectPresenter.h"
#include "features/music/select/MusicSelectModule.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "live/modes/LessonNavigator.h"
#include "live/start/LiveStartInfo.h"
#include "master/events/RaidBossMaster.h"
#include "master/music/ChartMaster.h"

using namespace Shared::Objects;

REGISTER_COMPONENT(SingleMusicSelectPresenter, StandardSceneBase).Mark(BGMAttribute::StartedByScreen());

Task<> SingleMusicSelectPresenter::InitializeAsync(std::optional<std::vector<int>> filteredMusicIds,
                                                   ChartDifficulty filteredDifficulty,
                                                   const RaidBossMaster* raidBossMaster)
{
    _raidBossMaster = raidBossMaster;
    _titleHeaderModule->UpdateData(raidBossMaster ? raidBossMaster->Name : GetText(CommonTextType::FreeLive),
                                   CommonTextType::MusicSelect);
    _detailWindow->OnDecide().Subscribe(this, [this](const ChartItem& chart) { DecideAsync(chart).Forget(); });
    if (filteredMusicIds)
        return _musicSelectModule->InitializeAsFilteredAsync(_detailWindow, *filteredMusicIds, filteredDifficulty);
    return _musicSelectModule->InitializeAsync(_detailWindow, {.ShowLesson = raidBossMaster == nullptr});
}

Task<> SingleMusicSelectPresenter::FinishOpenAsync()
{
    if (TutorialManager::IsMainTutorial())
        _tutorialNavigator = TutorialNavigator::Show({}, GetText(CommonTextType::PleaseChooseMusicAndDifficulty));
    return StandardSceneBase::FinishOpenAsync();
}

Task<> SingleMusicSelectPresenter::DecideAsync(ChartItem chart)
{
    _musicSelectModule->StopScroll();
    if (TutorialManager::IsMainTutorial())
        TutorialActionId::SendTutorialAction(TutorialActionType::SelectTutorialMusic, chart->Master->Id);
    else if (!chart->Master->Music()->IsLesson() && co_await LessonNavigator::NavigateAsync(chart->Master->Difficulty))
        co_return;

    const auto startInfo = std::make_shared<LiveStartInfo>(RaidLive::Against(_raidBossMaster));
    startInfo->Charts = {chart};
    if (!startInfo->BackSceneType)
        startInfo->BackSceneType = GetType();
    Destroy(_tutorialNavigator);
    SceneManager::LoadSceneAsync<LiveDeckSelectPresenter>([startInfo](Ref<LiveDeckSelectPresenter> screen) {
        return screen->InitializeAsync(startInfo);
    }).Forget();
}

namespace {

// The link scene:SingleMusicSelect[,MUSIC[,DIFFICULTY]]. MUSIC is the id of the only song to offer, and DIFFICULTY a
// value of ChartDifficulty.
const SceneLink singleMusicSelectLink("SingleMusicSelect", [](const LinkItems& items) {
    const auto musicIds = items.Number(1).transform([](int id) { return std::vector{id}; });
    const auto difficulty =
        static_cast<ChartDifficulty>(items.Number(2).value_or(std::to_underlying(ChartDifficulty::Easy)));
    return SceneLink::With<SingleMusicSelectPresenter>(
        [musicIds, difficulty](auto screen) { return screen->InitializeAsync(musicIds, difficulty); });
});

class SingleMusicSelectDebugStarter : public DebugStarterBase<SingleMusicSelectPresenter> {
    Task<> InitializeAsync(Ref<SingleMusicSelectPresenter> screen) override
    {
        return screen->InitializeAsync(std::nullopt, ChartDifficulty::Easy);
    }
};

} // namespace

REGISTER_COMPONENT(SingleMusicSelectDebugStarter);
