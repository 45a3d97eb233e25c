#pragma once

#include "framework/adv/ADVUserConfigSaveData.h"
#include "framework/adv/message/ADVBacklogManager.h"
#include "framework/adv/message/ADVMessageManager.h"

class ADVMenuView;
class ADVTitleAnimation;

// What the player can do beside reading: leave, let the pages turn by themselves, look back, and look at the picture.
class ADVMenuManager : public Component {
public:
    // Fades the message window and the menu. A tap anywhere brings them back.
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
