#pragma once

#include "framework/appbase/FadeModuleBase.h"
#include "live/cutins/LiveCutinManagerBase.h"
#include "live/stage/LiveClubItemManager.h"

class DJSimulatorButtonManager;
class DJSimulatorCharacterManager;
class DJSimulatorCutinManager;
class DJSimulatorSetlistView;
class DJSimulatorSoundManager;
class DJSimulatorStampView;
class MusicDetailWindowBase;
class MusicSelectModule;
struct DJSimulatorSetlistMaster;

namespace Engine {
class Button;
}

// The screen of the DJ simulator, which players know as DJTIME. Songs are mixed into each other until the player
// ends the play, or no song is left. Meanwhile the player plays pads and turntables, and the deck dances in the club.
// There are no notes to hit, and no score.
class DJSimulatorPresenter : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;

    // Call it after the server has started the play. Without a set list, the player picks the songs.
    Task<> InitializeAsync(const DJSimulatorSetlistMaster* setlist);

protected:
    void Update() override;
    void OnDestroy() override;

private:
    void Connect();
    void TakeBackKey();
    void ToggleMusicSelect(bool isActive);
    bool IsSelectingMusic() const;
    Task<> SetUpStageAsync(LiveCutinManagerBase::Cards cards);
    Task<> ConfirmFinishAsync();
    // Reports the play to the server and leaves the screen. Later calls do nothing, unless the report has failed.
    Task<> FinishAsync();

    ModuleField<MusicSelectModule> _musicSelectModule{this, "_musicSelectModule", {.ForceUnload = true}};
    Wired<MusicDetailWindowBase> _detailWindow{this, "_detailWindow"};
    // Shown together with the song list. This node covers the desk and contains `_detailWindow`.
    Wired<Node> _musicSelectView{this, "_musicSelectView"};
    Wired<DJSimulatorSoundManager> _soundManager{this, "_soundManager"};
    Wired<DJSimulatorCutinManager> _cutinManager{this, "_cutinManager"};
    Wired<DJSimulatorCharacterManager> _characterManager{this, "_characterManager"};
    Wired<DJSimulatorStampView> _stampView{this, "_stampView"};
    Wired<DJSimulatorSetlistView> _setlistView{this, "_setlistView"};
    Wired<Button> _closeDetailButton{this, "_closeDetailButton"};
    Wired<Button> _finishButton{this, "_finishButton"};
    Wired<Button> _optionButton{this, "_optionButton"};

    std::optional<LiveClubItemManager> _clubItemManager;
    bool _isFinished = false;
};
