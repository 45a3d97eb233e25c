#pragma once

#include "features/options/OptionPanelBase.h"

// The page for players who broadcast their games.
class SystemOptionStreamPanel : public OptionPanelBase {
public:
    Task<> InitializeAsync() override;
    void Save() override;

private:
    Wired<Toggle> _showFairUseMusicToggle{this, "_showFairUseMusicToggle"};
};
