#include "features/home/releases/NewReleaseAnimationModule.h"

#include "features/home/ShowBeforeHome.h"
#include "features/home/releases/MultiReleaseAnimationView.h"
#include "features/home/releases/NewReleaseSaveData.h"
#include "features/home/releases/OneEachReleaseAnimationView.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/music/MusicMaster.h"

REGISTER_COMPONENT(NewReleaseAnimationModule, FadeModuleBase);

bool NewReleaseAnimationModule::HasPerformance()
{
    return !NewReleaseSaveData::Load().GetNeedLoginPerformanceList().empty();
}

// Marks the songs as presented before it shows them. So a player who quits in the middle does not see them again.
Task<> NewReleaseAnimationModule::PlayAnimationAsync()
{
    auto saveData = NewReleaseSaveData::Load();
    std::vector<const MusicMaster*> music = saveData.GetNeedLoginPerformanceList();
    std::ranges::stable_sort(music, {}, &MusicMaster::DefaultOrder);
    std::vector<Task<std::shared_ptr<Texture>>> jackets;
    for (const MusicMaster* song : music) {
        jackets.push_back(song->GetTextureAsync());
        saveData.CheckedLoginMusicIDs.insert(song->Id);
    }
    std::vector<ReleasedSong> songs;
    for (std::size_t index = 0; index < music.size(); ++index) {
        const auto jacket = co_await Outcome(jackets[index]);
        songs.push_back({music[index], jacket ? *jacket : nullptr});
    }
    saveData.Save();

    const bool areMany = songs.size() > MostShownOneByOne;
    _oneEachView->SetActive(!areMany);
    _multiView->SetActive(areMany);
    co_await (areMany ? _multiView->PlayAnimationAsync(songs) : _oneEachView->PlayAnimationAsync(songs));
}

// Presents the first songs of the table as if they were new.
class NewReleaseAnimationDebugStarter : public DebugStarterBase<NewReleaseAnimationModule> {
    Task<> AwakeAsync() override
    {
        auto saveData = NewReleaseSaveData::Load();
        saveData.CheckedLoginMusicIDs = {};
        int count = 0;
        for (const MusicMaster* music : NewReleaseSaveData::ValidMusicMasters()) {
            if (++count > _clearNum)
                saveData.CheckedLoginMusicIDs.insert(music->Id);
        }
        saveData.Save();
        return {};
    }

    Task<> InitializeAsync(Ref<NewReleaseAnimationModule> module) override
    {
        ShowBeforeHomeAsync(module, [](auto songs) { return songs->PlayAnimationAsync(); }).Forget();
        return {};
    }

    Setting<int> _clearNum{this, "_clearNum", 4};
};

REGISTER_COMPONENT(NewReleaseAnimationDebugStarter);
