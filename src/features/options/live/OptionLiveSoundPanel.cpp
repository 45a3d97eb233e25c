#include "features/options/live/OptionLiveSoundPanel.h"

#include "core/Log.h"
#include "features/options/MultiTabOptionPopup.h"
#include "features/options/items/OptionVolumeItem.h"
#include "features/options/sounds/presets/LiveSEPresetListPopup.h"
#include "framework/appbase/Option.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "master/live/LiveSEMaster.h"
#include "shared/Player.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(OptionLiveSoundPanel, OptionPanelBase);

Task<> OptionLiveSoundPanel::InitializeAsync()
{
    _liveSeVolumeSlider->UpdateCue(LiveSEMaster::GetAcbPath(Player::Data->LiveSEs.at(LiveSECategory::Tap1)));
    UpdateData();
    ToggleExtensions::OnSelectChanged(_sliderEffectToggles);
    ToggleExtensions::OnSelectChanged({_stereoToggle, _monauralToggle});
    SetInfoButton(_sliderEffectInfoButton, CommonTextType::OptionSliderEffectDescription);
    OnPress(this, _seSettingButton, [this] { return OpenSESettingAsync(); });
    return {};
}

void OptionLiveSoundPanel::UpdateData()
{
    const Option& option = Option::Current();
    for (const Ref<OptionVolumeItem>& volume : GetNode()->FindAll<OptionVolumeItem>(WithInactive))
        volume->UpdateData();
    ShowChoice(_sliderEffectToggles, std::to_underlying(option.SoundEffectType));
    ShowChoice({_stereoToggle, _monauralToggle}, option.IsStereo ? 0 : 1);
}

void OptionLiveSoundPanel::Save()
{
    Option::Current().SoundEffectType = SoundEffectType(ToggleExtensions::GetOnIndex(_sliderEffectToggles));
    Option::Current().IsStereo = _stereoToggle->IsOn();
}

Task<> OptionLiveSoundPanel::OpenSESettingAsync()
{
    const Ref<MultiTabOptionPopup> frame = GetNode()->FindAbove<MultiTabOptionPopup>();
    frame->Apply();
    if (frame->IsChangeSettingValue()) {
        if (!co_await Popup().ShowOkCancelPopupAsync(CommonTextType::IsApplySESetting, CommonTextType::Cancel,
                                                     CommonTextType::ApplyAndMove))
            co_return;
        // When the option Latency is large, ValidateAndSaveAsync() may ask whether to switch some slider effects off.
        // This waits for the answer, because otherwise the list of presets would cover the question. An error is only
        // logged, because the settings are stored by then: only the report to the server, which is needed for missions,
        // has failed.
        if (const auto saved = co_await Outcome(Option::ValidateAndSaveAsync()); !saved)
            Log::Report(saved.Error());
    }
    frame->HideAsync().Forget();
    OpenPopupAsync<LiveSEPresetListPopup>().Forget();
}
