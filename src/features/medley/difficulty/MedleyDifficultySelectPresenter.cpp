#include "features/medley/difficulty/MedleyDifficultySelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "engine/widgets/Button.h"
#include "features/events/medley/EventMedleyLive.h"
#include "features/medley/difficulty/MedleyChartDifficultySelector.h"
#include "features/medley/difficulty/MedleyDifficultySelectClubInfo.h"
#include "features/music/MusicSelectSaveData.h"
#include "features/music/RandomSongs.h"
#include "features/music/prepare/LiveDeckSelectPresenter.h"
#include "features/music/widgets/DifficultySelectModel.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "live/modes/LessonNavigator.h"
#include "live/start/LiveStartInfo.h"
#include "master/music/ChartMaster.h"
#include "shared/consts/Consts.h"

REGISTER_COMPONENT(MedleyDifficultySelectPresenter, StandardSceneBase);

void MedleyDifficultySelectPresenter::Load(const std::vector<int>& musicIds, std::shared_ptr<LiveStartInfo> startInfo)
{
    if (!startInfo)
        startInfo = std::make_shared<LiveStartInfo>();
    const Models models = MusicSelectSaveData::Load().CreateDifficultySelectModels(musicIds);
    SceneManager::LoadSceneAsync<MedleyDifficultySelectPresenter>([startInfo, models](auto screen) {
        return screen->InitializeAsync(startInfo, models);
    }).Forget();
}

Task<> MedleyDifficultySelectPresenter::InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo, Models models)
{
    const bool isEventMedley = startInfo->As<EventMedleyLive>() != nullptr;
    _startInfo = startInfo;
    co_await _clubView->SetDataAsync(startInfo);
    _titleHeaderModule->UpdateData(CommonTextType::MedleyLive, CommonTextType::DifficultySelect);
    _selector->Initialize(models, isEventMedley);
    _decideButton->SetInteractable(std::ranges::all_of(models, [isEventMedley](const auto& model) {
        return model->ChartModel()->Master->Music()->IsValidTermForceShow(isEventMedley);
    }));
    OnPress(this, _decideButton, [this] { return DecideAsync(); });
}

// Plays the preview of a song. Does not call the base class, which would start the menu's music instead.
Task<> MedleyDifficultySelectPresenter::FinishOpenAsync()
{
    _selector->PlayPreviewAsync().Forget();
    return ShowTipsOnceAsync();
}

Task<> MedleyDifficultySelectPresenter::CloseAsync()
{
    _selector->CancelPreview();
    return StandardSceneBase::CloseAsync();
}

Task<> MedleyDifficultySelectPresenter::DecideAsync()
{
    const auto charts = _selector->CurrentSelectModels();
    const auto hardest = std::ranges::max(charts, {}, [](const auto& chart) { return chart->Master->Difficulty; });
    if (co_await LessonNavigator::NavigateAsync(hardest->Master->Difficulty))
        co_return;
    const auto startInfo = std::make_shared<LiveStartInfo>(*_startInfo);
    startInfo->Charts = charts;
    co_await SceneManager::LoadSceneAsync<LiveDeckSelectPresenter>(
        [startInfo](auto screen) { return screen->InitializeAsync(startInfo); });
}

namespace {

class MedleyDifficultySelectDebugStarter : public DebugStarterBase<MedleyDifficultySelectPresenter> {
    Task<> InitializeAsync(Ref<MedleyDifficultySelectPresenter> screen) override
    {
        const auto musicIds = RandomSongs(Shared::Consts::LiveConsts::MedleyMusicCount);
        return screen->InitializeAsync(std::make_shared<LiveStartInfo>(),
                                       MusicSelectSaveData::Load().CreateDifficultySelectModels(musicIds));
    }
};

} // namespace

REGISTER_COMPONENT(MedleyDifficultySelectDebugStarter);
