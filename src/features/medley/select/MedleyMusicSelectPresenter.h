#pragma once

#include "app/header/StandardSceneBase.h"

class MedleyMusicSelectWindowView;
struct MusicMaster;
class MusicSelectModule;

// Where the four songs of a medley live are chosen.
class MedleyMusicSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // With four empty slots, which keep their songs for the way back to this screen.
    static Task<> OpenEmptyAsync();
    Task<> InitializeAsync(std::shared_ptr<std::vector<const MusicMaster*>> musics);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    ModuleField<MusicSelectModule> _musicSelectModule{this, "_musicSelectModule", {.ForceUnload = true}};
    Wired<MedleyMusicSelectWindowView> _musicSelectWindow{this, "_musicSelectWindow"};
};
