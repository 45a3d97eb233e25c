#pragma once

#include "app/header/StandardSceneBase.h"

class MedleyMusicSelectWindowView;
struct MusicMaster;
class MusicSelectModule;

// The screen on which the player chooses the four songs of a medley.
class MedleyMusicSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // Opens the screen with four empty slots. The songs that the player chooses are still there when the player comes
    // back to this screen.
    static Task<> OpenEmptyAsync();
    Task<> InitializeAsync(std::shared_ptr<std::vector<const MusicMaster*>> musics);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    ModuleField<MusicSelectModule> _musicSelectModule{this, "_musicSelectModule", {.ForceUnload = true}};
    Wired<MedleyMusicSelectWindowView> _musicSelectWindow{this, "_musicSelectWindow"};
};
