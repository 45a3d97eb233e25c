#include "features/options/system/SystemOptionDisplayPanel.h"

#include "framework/appbase/Option.h"
#include "ui/screen/FrameRateUtility.h"
#include "ui/screen/ScreenUtility.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(SystemOptionDisplayPanel, OptionPanelBase);

Task<> SystemOptionDisplayPanel::InitializeAsync()
{
    ShowChoice(_frameRates, Option::Current().OutGameFrameRateIndex);
    ToggleExtensions::OnSelectChanged(_frameRates).Skip(1).Subscribe(this, FrameRateUtility::SetRate);
    ShowChoice(_resolutions, Option::Current().OutGameResolutionIndex);
    ToggleExtensions::OnSelectChanged(_resolutions).Skip(1).Subscribe(this, ScreenUtility::SetResolutionSetting);
    return {};
}

void SystemOptionDisplayPanel::Save()
{
    Option::Current().OutGameFrameRateIndex = ToggleExtensions::GetOnIndex(_frameRates);
    Option::Current().OutGameResolutionIndex = ToggleExtensions::GetOnIndex(_resolutions);
}
