#include "features/options/system/SystemOptionStreamPanel.h"

#include "assets/sound/SoundExtensions.h"
#include "framework/appbase/Option.h"

REGISTER_COMPONENT(SystemOptionStreamPanel, OptionPanelBase);

Task<> SystemOptionStreamPanel::InitializeAsync()
{
    _showFairUseMusicToggle->SetSilently(Option::Current().IsShowOnlyFairUseMusic);
    SoundExtensions::AddSE(_showFairUseMusicToggle->OnChanged, OutgameSE::Select);
    return {};
}

void SystemOptionStreamPanel::Save()
{
    Option::Current().IsShowOnlyFairUseMusic = _showFairUseMusicToggle->IsOn();
}
