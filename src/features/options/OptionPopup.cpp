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
    // Keeps the player's changes to settings that are not part of the preset.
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
