#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/music/select/IMusicSelectModel.h"

class MusicDetailWindowView;
class MusicSelectModule;
struct RaidBossMaster;
class TutorialNavigator;

// Lets the player choose the song and difficulty of a solo live.
class SingleMusicSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // With `filteredMusicIds`, the screen offers only these songs, and begins on `filteredDifficulty`; otherwise it
    // offers all songs, and ignores `filteredDifficulty`. `raidBossMaster` is the raid boss that the live attacks, or
    // null.
    Task<> InitializeAsync(std::optional<std::vector<int>> filteredMusicIds, ChartDifficulty filteredDifficulty,
                           const RaidBossMaster* raidBossMaster = nullptr);
    Task<> FinishOpenAsync() override;

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    Task<> DecideAsync(ChartItem chart);

    ModuleField<MusicSelectModule> _musicSelectModule{this, "_musicSelectModule", {.ForceUnload = true}};
    Wired<MusicDetailWindowView> _detailWindow{this, "_detailWindow"};
    Ref<TutorialNavigator> _tutorialNavigator;
    const RaidBossMaster* _raidBossMaster = nullptr;
};
