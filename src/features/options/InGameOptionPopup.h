#pragma once

#include "features/options/OptionPanelBase.h"
#include "framework/appbase/QZVPopupContentBase.h"

// The settings over a paused live, which follows them at once. There is no cancelling.
class InGameOptionPopup : public QZVPopupContentBase {
public:
    // Done when the player has decided and the settings are stored.
    Task<> ShowAsync() override;

protected:
    void Update() override;

private:
    Task<> OpenAsync();
    Task<> RevealLiveAsync();

    Wired<OptionPanelBase> _panel{this, "_panel"};
    bool _initialized = false;
};
