#pragma once

#include "app/header/StandardSceneBase.h"
#include "shared/services/DJBoothRecords.h"

class MedleyMusicSelectWindowView;
class MusicSelectModule;
class TutorialNavigator;

// The screen on which players choose the songs of one of their set lists.
class DJBoothMedleyEditPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    using Musics = std::vector<const MusicMaster*>; // one entry for each slot; null if the slot is empty

    static Task<> LoadAsync(Shared::Services::DJBoothMedley setlist);
    // The screen writes the player's choice into `musics`. The choice is kept while the player looks at another screen,
    // because the initializer that reopens this screen holds the same list.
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
