#include "features/options/AssistOptionPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Option.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/elements/ButtonElement.h"
#include "live/display/NotesDesignPreview.h"
#include "master/live/OptionPresetMaster.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(AssistOptionPopup, QZVPopupContentBase);

Task<> AssistOptionPopup::ShowAsync()
{
    SetTitle(CommonTextType::ModeSetting);
    BindSwitches();
    BindPresets();
    BindInfoButtons();

    const auto cancel = co_await AddCancelButtonAsync();
    cancel->GetButton()->OnClick.Add(this, AssistOption::Discard);
    const auto apply = co_await AddCloseButtonAsync(CommonTextType::Apply, true);
    apply->GetButton()->OnClick.Add(this,
                                    [] { AssistOption::Current().SaveAndProcessMissionAsync().RunInBackground(); });

    const Task<> opening = QZVPopupContentBase::ShowAsync();
    // After a press on cancel, the assists are reset while the popup is hiding. This change must neither play a sound
    // nor be shown, so it is ignored.
    const auto codes =
        Watch(this, [] { return AssistOption::Current().StatusCode(); }).Where([this](int) { return !IsHiding(); });
    SoundExtensions::AddSE(codes, OutgameSE::OK, 1).Subscribe(this, [this] { Render(); });
    co_await opening;
}

// Drops the changes if a link has led to another screen. In that case, the popup is destroyed although the player has
// neither applied nor cancelled the changes.
void AssistOptionPopup::OnDestroy()
{
    if (!IsHiding())
        AssistOption::Discard();
}

void AssistOptionPopup::BindSwitches()
{
    const auto bind = [this](Ref<Toggle> toggle, bool AssistOption::* field) {
        toggle->OnChanged.Add(this, [field](bool isOn) { AssistOption::Current().*field = isOn; });
    };
    bind(_tap, &AssistOption::Tap);
    bind(_scratch, &AssistOption::Scratch);
    bind(_slider, &AssistOption::Slider);
    bind(_disableSoflanToggles[0], &AssistOption::DisableSoflan);
}

void AssistOptionPopup::BindPresets()
{
    for (int id = 0; id < _presets.Count(); ++id) {
        const Ref<Node> button = _presets[id]->GetNode();
        const AssistOptionPresetMaster* preset = AssistOptionPresetMaster::Get(id);
        button->Find<Label>()->SetText(preset->Name);
        ShowTexture(preset->GetTextureAsync(), button->Find<Image>(), LoadingLook::Transparent);
        _presets[id]->OnClick.Add(this, [code = preset->StatusCode] { AssistOption::Current().SetStatusCode(code); });
    }
}

void AssistOptionPopup::BindInfoButtons()
{
    for (int index = 0; index < std::min<int>(_infoButtons.Count(), _infoTexts->size()); ++index) {
        OnPress(this, _infoButtons[index],
                [text = _infoTexts->at(index)] { return Popup(CommonTextType::Help).ShowOkPopupAsync(text); });
    }
}

void AssistOptionPopup::Render()
{
    const AssistOption& assist = AssistOption::Current();
    _tap->SetSilently(assist.Tap);
    _scratch->SetSilently(assist.Scratch);
    _slider->SetSilently(assist.Slider);
    ToggleExtensions::ResetTogglesWithoutNotify(_disableSoflanToggles, assist.DisableSoflan ? 0 : 1);
    for (int id = 0; id < _presets.Count(); ++id)
        _presets[id]->SetInteractable(AssistOptionPresetMaster::Get(id)->StatusCode != assist.StatusCode());

    const Option& option = Option::Current();
    _preview
        ->UpdateNotesAsync(option.NotesDesignTypeClamped(), option.SliderLineTypeClamped(),
                           option.SliderArrowTypeClamped(), _previewCanceller.Token())
        .Forget();
}
