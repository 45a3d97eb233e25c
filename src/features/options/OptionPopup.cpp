#include "features/options/OptionPopup.h"

#include "core/Json.h"
#include "features/options/live/OptionPresetPanel.h"
#include "framework/appbase/Option.h"
#include "master/live/OptionPresetMaster.h"

REGISTER_COMPONENT(OptionPopup, MultiTabOptionPopup);

Task<> OptionPopup::ShowAsync()
{
    SetTitle(CommonTextType::LiveOption);
    _preset->OnApply().Subscribe(this, [this](int index) { ApplyPreset(index); });
    return MultiTabOptionPopup::ShowAsync();
}

void OptionPopup::ApplyPreset(int index)
{
    // The preset does not contain all settings. So the player's changes to the other settings are applied first, and
    // are not lost.
    Apply();

    // Works on a copy, so that a preset that cannot be read changes nothing.
    Option option = Option::Current();
    option.Preset = index;
    FromJsonOverwrite(_preset->PresetAt(index)->Data, option);
    Option::Current() = option;

    option.ApplyVolumes();
    for (const Ref<OptionPanelBase>& panel : _panels)
        panel->UpdateData();
}
