#pragma once

#include "app/header/StandardSceneBase.h"
#include "shared/services/DJBoothRecords.h"

class MedleyMusicSelectWindowView;
class MusicSelectModule;
class TutorialNavigator;

// Where the songs of one of the player's set lists are chosen.
class DJBoothMedleyEditPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    using Musics = std::vector<const MusicMaster*>; // by slot; null is an empty one

    static Task<> LoadAsync(Shared::Services::DJBoothMedley setlist);
    // The songs that are being chosen outlive the screen, for whoever looks at something else meanwhile.
    Task<> InitializeAsync(Shared::Services::DJBoothMedley setlist, std::shared_ptr<Musics> musics);
    Task<> FinishOpenAsync() override;

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    Task<> SaveAsync(int setlistId, std::vector<int> musicIds);

    ModuleField<MusicSelectModule> _musicSelectModule{this, "_musicSelectModule", {.ForceUnload = true}};
    Wired<MedleyMusicSelectWindowView> _musicSelectWindow{this, "_musicSelectWindow"};
    Ref<TutorialNavigator> _tutorialNavigator;
};
