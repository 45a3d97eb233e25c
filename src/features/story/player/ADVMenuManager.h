#pragma once

#include "framework/adv/ADVUserConfigSaveData.h"
#include "framework/adv/message/ADVBacklogManager.h"
#include "framework/adv/message/ADVMessageManager.h"

class ADVMenuView;
class ADVTitleAnimation;

// Carries out what the player chooses in the menu of a running story: skip the story, switch auto mode on or off, read
// earlier messages in the backlog, or hide the interface to see the whole picture.
class ADVMenuManager : public Component {
public:
    // Fades the message window and the menu in or out. While they are hidden, a tap anywhere brings them back.
    Task<> SetUIActiveAsync(bool active);

protected:
    void OnStart() override;
    void Update() override;

private:
    Task<> SkipAsync();
    void ToggleAuto();
    void ApplyAuto();
    Task<> ScaleBacklogAsync(float from, float to);
    Task<> CloseBacklogAsync();
    void OnBackKey();

    Wired<ADVMenuView> _menuView{this, "_menuView"};
    Wired<Orvel::ADV::ADVMessageManager> _messageManager{this, "_messageManager"};
    Wired<Orvel::ADV::ADVBacklogManager> _backlogManager{this, "_backlogManager"};
    Wired<Rect> _backlogWindow{this, "_backlogWindow"};
    Wired<ADVTitleAnimation[]> _titleAnimations{this, "_titleAnimations"};
    ADVUserConfigSaveData _saveData;
    Ref<Orvel::ADV::ADVViewMessageWindow> _hiddenWindow;
};
