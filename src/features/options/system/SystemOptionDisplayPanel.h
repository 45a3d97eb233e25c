#pragma once

#include "features/options/OptionPanelBase.h"

// Frame rate and resolution outside lives. A choice can be seen at once.
class SystemOptionDisplayPanel : public OptionPanelBase {
public:
    Task<> InitializeAsync() override;
    void Save() override;

private:
    Wired<Toggle[]> _frameRates{this, "_frameRates"};
    Wired<Toggle[]> _resolutions{this, "_resolutions"};
};
