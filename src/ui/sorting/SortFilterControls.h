#pragma once

#include "engine/widgets/Button.h"
#include "ui/sorting/AnyEnumMember.h"
#include "ui/sorting/SortFilterChoice.h"

namespace Engine {
class Toggle;
}
class CheckBoxPanel;
class SortFilterRadioButton;

// The part of a SortFilterViewBase that does not depend on the type of its items. It only reports the settings that the
// player has chosen. The model is not changed, except after ApplyEdits().
class SortFilterControls : public Component {
public:
    // Emits a new setting for each edit of the player, with a sound.
    Stream<SortFilterSetting> OnUpdateSetting() const;
    Event<>& OnClickDefaultButton() { return _defaultButton->OnClick; }
    // Shows a setting without reporting it.
    void SetValue(const SortFilterSetting& setting);

protected:
    void OnWake() final;

    // Whether the layout has a place for these controls. Without it they are not shown, and each new setting keeps the
    // stored values for them.
    bool HasSortArea() const { return bool(_sortButtonArea); }
    bool HasFilterArea() const { return bool(_filterArea); }
    Ref<SortFilterRadioButton> AddSortButton(const std::string& name, std::string_view text);
    Ref<CheckBoxPanel> AddFilterPanel();
    void Begin(std::shared_ptr<SortFilterChoice> choice);
    // From now on, passes every edit to the model, and resets the model when the default button is pressed.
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
