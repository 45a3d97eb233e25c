#include "features/options/live/OptionPresetPanel.h"

#include "engine/widgets/ScrollView.h"
#include "features/options/items/OptionLoopSpinnerItem.h"
#include "framework/appbase/Option.h"
#include "framework/input/InputBlockController.h"
#include "framework/ui/OnPress.h"
#include "master/live/OptionPresetMaster.h"

REGISTER_COMPONENT(OptionPresetPanel, OptionPanelBase);

Task<> OptionPresetPanel::InitializeAsync()
{
    SetInfoButton(_infoButton, CommonTextType::OptionPresetDescription);
    for (const Ref<Button>& button : _toggleDetailButtons)
        OnPress(this, button, [this] { return ToggleDetailAsync(); });

    _presets = OptionPresetMaster::Where([](const OptionPresetMaster* preset) { return preset->IsSelectable; });
    _applyButton->SetInteractable(!_presets.empty());
    if (_presets.empty())
        return {};
    _spinner->Initialize(Option::Current().Preset, static_cast<int>(_presets.size()));
    _spinner->OnValueChanged().Subscribe(this, [this](int index) {
        _name->SetText(PresetAt(index)->Name);
        _description->SetText(PresetAt(index)->Description);
    });
    OnPress(this, _applyButton, [this] { _onApply.Emit(_spinner->Value()); });
    return {};
}

Task<> OptionPresetPanel::ToggleDetailAsync()
{
    const auto block = InputBlockController::BlockWithUsing();
    const bool isOpening = !_detailWindow->GetNode()->IsActive();
    _detailWindow->SetActive(true);
    _detailWindowSwitchText->SetText(GetText(isOpening ? CommonTextType::CloseDetailSettings : CommonTextType::Open));

    for (const Ref<Rect>& icon : _openIcons)
        Animate(this, Animated::ScaleY(icon), isOpening ? 1 : -1, DetailToggleDuration);
    Animate(this, Animated::Height(_liveTab), isOpening ? _detailWindow->Height() : 0, DetailToggleDuration);
    if (isOpening)
        ScrollToDetails();
    co_await Animate(this, Animated::ScaleY(_detailWindow), isOpening ? 1 : 0, DetailToggleDuration);
    // While the controls are folded away, the player must not be able to move the keyboard's focus to them.
    _detailWindow->SetActive(isOpening);
}

// The settings unfold below the lower edge of the screen, where the player would not notice them. So this scrolls until
// the button that unfolds them is at the top.
void OptionPresetPanel::ScrollToDetails()
{
    const Ref<Rect> content = GetNode()->FindAbove<ScrollView>()->Content();
    const Vector3 buttonTop = content->FromWorld(_toggleDetailButtons[0]->GetRect()->WorldCorners()[1]);
    Animate(this, Animated::Y(content), -buttonTop.y, DetailToggleDuration);
}
