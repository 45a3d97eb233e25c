#include "live/testing/LiveTest.h"

#include "assets/loaders/AssetLoaderExtensions.h"
#include "assets/loaders/QZVAssetLoader.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/scene/Scenes.h"
#include "live/modes/SingleLivePresenter.h"
#include "live/scene/LiveMainPresenter.h"
#include "live/sound/SoundManager.h"
#include "master/music/ChartMaster.h"

void LiveTest::InstallSilentSong(int chartId)
{
    const ChartMaster* master = ChartMaster::Get(chartId);
    using AssetLoaderExtensions::LoadMessagePackAsync;
    using Shared::Objects::ChartData;
    const auto chart =
        Await(LoadMessagePackAsync<ChartData>(QZVAssetLoader::Default(), ChartData::GetChartPath(chartId)));
    const float seconds = std::max(chart->BarLineList.back(), chart->NoteDataList.back().Time + 1);
    TestSounds::InstallSheet(master->Music()->MusicFileName(),
                             {{.Level = 0, .LengthMs = static_cast<int>(seconds * 1000)}},
                             Await(master->Music()->GetEncryptKeyAsync()));
}

std::shared_ptr<LiveStartInfo> LiveTest::Prepare(const std::vector<int>& chartIds)
{
    const auto info = std::make_shared<LiveStartInfo>();
    info->DeckId = Player::Data->MainDeckId;
    info->VoltageUseCount = 1;
    for (const int id : chartIds) {
        ChangePlayer(fmt::format("chart 1 {}", id));
        InstallSilentSong(id);
        info->Charts.push_back(std::make_shared<ChartModel>(ChartMaster::Get(id)));
    }
    return info;
}

void LiveTest::Start(std::shared_ptr<LiveStartInfo> info)
{
    Open<SingleLivePresenter>([info](Ref<SingleLivePresenter> screen) { return screen->InitializeAsync(info); });
    _music = FindFirst<SoundManager>();
    _model = FindFirst<LiveMainPresenter>()->Model();
    PlayUntil(0.01f);
}

void LiveTest::PlayUntil(float songTime)
{
    StepUntil([&] { return _music->Time >= songTime; }, LongestLive);
}

void LiveTest::PlayToTheEnd()
{
    StepUntil([this] { return !_music && !SceneManager::IsLoading(); }, LongestLive);
}
