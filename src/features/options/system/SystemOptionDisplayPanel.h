#pragma once

#include "features/options/OptionPanelBase.h"

// The page for the frame rate and the resolution outside of lives. A choice takes effect at once, even before it is
// saved.
class SystemOptionDisplayPanel : public OptionPanelBase {
public:
    Task<> InitializeAsync() override;
    void Save() override;

private:
    Wired<Toggle[]> _frameRates{this, "_frameRates"};
    Wired<Toggle[]> _resolutions{this, "_resolutions"};
};
