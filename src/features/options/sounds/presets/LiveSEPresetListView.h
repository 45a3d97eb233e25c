#pragma once

#include "features/options/sounds/presets/LiveSEPresetModel.h"
#include "framework/list/VerticalGridListManager.h"

class InputField;
class LiveSEFavoriteCell;

// Functions of the popup, which are called by the buttons and the name field in its rows.
struct LiveSEPresetActions {
    using Action = std::function<Task<>(LiveSEPresetModel::Pointer)>;

    // Edit opens another screen. It is empty when the player must not leave the current screen, and the edit button is
    // then disabled.
    Action Edit;
    Action Reset;
    Action Apply;
    std::function<Task<bool>(LiveSEPresetModel::Pointer, std::string name)> Rename;
};

class LiveSEPresetListCell : public ListItemViewBase<LiveSEPresetModel::Pointer, LiveSEPresetActions> {
public:
    void UpdateData(const LiveSEPresetModel::Pointer& model) override;

protected:
    void OnWake() override;

private:
    Wired<LiveSEFavoriteCell[]> _contents{this, "_contents"};
    Wired<InputField> _presetName{this, "_presetName"};
    Wired<Button> _editButton{this, "_editButton"};
    Wired<Button> _resetButton{this, "_resetButton"};
    Wired<Button> _applyButton{this, "_applyButton"};
    Wired<Label> _applyText{this, "_applyText"};
    Wired<Node> _activeMark{this, "_activeMark"};
    LiveSEPresetModel::Pointer _model;
};

class LiveSEPresetListView
    : public VerticalGridListManager<LiveSEPresetListCell, LiveSEPresetModel::Pointer, LiveSEPresetActions> {};
