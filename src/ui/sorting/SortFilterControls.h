#pragma once

#include "engine/widgets/Button.h"
#include "ui/sorting/AnyEnumMember.h"
#include "ui/sorting/SortFilterChoice.h"

namespace Engine {
class Toggle;
}
class CheckBoxPanel;
class SortFilterRadioButton;

// The part of a SortFilterViewBase that does not depend on the type of its items. It emits the settings that the player
// chooses. After a call of ApplyEdits(), it also applies each later change to the model.
class SortFilterControls : public Component {
public:
    // Emits the new setting after each change by the player, and plays a sound.
    Stream<SortFilterSetting> OnUpdateSetting() const;
    Event<>& OnClickDefaultButton() { return _defaultButton->OnClick; }
    // Shows a setting without emitting it.
    void SetValue(const SortFilterSetting& setting);

protected:
    void OnWake() final;

    // Whether the layout has an area for the sort buttons, or for the filter panels. Without its area, a control is not
    // shown, and its stored setting does not change.
    bool HasSortArea() const { return bool(_sortButtonArea); }
    bool HasFilterArea() const { return bool(_filterArea); }
    Ref<SortFilterRadioButton> AddSortButton(const std::string& name, std::string_view text);
    Ref<CheckBoxPanel> AddFilterPanel();
    void Begin(std::shared_ptr<SortFilterChoice> choice);
    // From now on, every change by the player is applied to the model, and the default button resets the model.
    void ApplyEdits();

private:
    void ProposeSetting();

    Wired<Button> _defaultButton{this, "_defaultButton"};
    Wired<Node> _filterArea{this, "_filterArea", Optional};
    Wired<Node> _sortButtonArea{this, "_sortButtonArea", Optional}; // contains the ToggleGroup of the radio buttons
    Wired<Toggle> _isAscendingToggle{this, "_isAscendingToggle", Optional};
    Wired<SortFilterRadioButton> _radioButtonBase{this, "_radioButtonBase", Optional};
    Wired<CheckBoxPanel> _checkBoxPanelBase{this, "_checkBoxPanelBase", Optional};

    std::shared_ptr<SortFilterChoice> _choice;
    std::vector<Ref<Toggle>> _sortToggleList;
    std::vector<Ref<CheckBoxPanel>> _filterPanelList;
    bool _isReady = false;
    Subject<SortFilterSetting> _onUpdateSetting;
};
