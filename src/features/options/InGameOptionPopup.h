#pragma once

#include "features/options/OptionPanelBase.h"
#include "framework/appbase/QZVPopupContentBase.h"

// The settings that the player can change while a live is paused. The live shows each change at once, and there is no
// way to cancel.
class InGameOptionPopup : public QZVPopupContentBase {
public:
    // Completes when the popup has closed and the settings are stored.
    Task<> ShowAsync() override;

protected:
    void Update() override;

private:
    Task<> OpenAsync();
    Task<> RevealLiveAsync();

    Wired<OptionPanelBase> _panel{this, "_panel"};
    bool _initialized = false;
};
