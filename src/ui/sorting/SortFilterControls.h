#pragma once

#include "engine/widgets/Button.h"
#include "ui/sorting/AnyEnumMember.h"
#include "ui/sorting/SortFilterChoice.h"

namespace Engine {
class Toggle;
}
class CheckBoxPanel;
class SortFilterRadioButton;

// The side of a SortFilterViewBase that knows no items. It proposes settings, and changes no model unless told to Edit.
class SortFilterControls : public Component {
public:
    // One for each edit, with a sound.
    Stream<SortFilterSetting> OnUpdateSetting() const;
    Event<>& OnClickDefaultButton() { return _defaultButton->OnClick; }
    // Tells nothing.
    void SetValue(const SortFilterSetting& setting);

protected:
    void OnWake() final;

    // Without the area for them, a view shows no such controls and passes the stored values on.
    bool HasSortArea() const { return bool(_sortButtonArea); }
    bool HasFilterArea() const { return bool(_filterArea); }
    Ref<SortFilterRadioButton> AddSortButton(const std::string& name, std::string_view text);
    Ref<CheckBoxPanel> AddFilterPanel();
    void Begin(std::shared_ptr<SortFilterChoice> choice);
    // Gives every edit, and a press of the default button, to the model.
    void ApplyEdits();

private:
    void ProposeSetting();

    Wired<Button> _defaultButton{this, "_defaultButton"};
    Wired<Node> _filterArea{this, "_filterArea", Optional};
    Wired<Node> _sortButtonArea{this, "_sortButtonArea", Optional}; // Holds the group of the radio buttons.
    Wired<Toggle> _isAscendingToggle{this, "_isAscendingToggle", Optional};
    Wired<SortFilterRadioButton> _radioButtonBase{this, "_radioButtonBase", Optional};
    Wired<CheckBoxPanel> _checkBoxPanelBase{this, "_checkBoxPanelBase", Optional};

    std::shared_ptr<SortFilterChoice> _choice;
    std::vector<Ref<Toggle>> _sortToggleList;
    std::vector<Ref<CheckBoxPanel>> _filterPanelList;
    bool _isReady = false;
    Subject<SortFilterSetting> _onUpdateSetting;
};
