#pragma once

#include "features/options/sounds/slots/LiveSEFavoriteCell.h"
#include "ui/lists/FavoriteGridView.h"

class InputField;

class LiveSEFavoriteListView : public FavoriteGridView<LiveSEFavoriteCell, LiveSEModel::Pointer> {
public:
    // Marks the slots into which the picked sound fits. `target` is null when no sound is picked.
    void RenderSettable(const LiveSEMaster* target);
};

// The preset that the player is editing: its slots, its name, and the buttons to fill and to save it.
class LiveSEFavoriteView : public Component {
public:
    void Initialize(std::string presetName);
    // The name as the player has typed it. It may not be saved yet.
    const std::string& PresetName() const { return _presetName; }
    void ResetName();

    Ref<LiveSEFavoriteListView> List() const { return _listView; }
    Ref<Button> RecommendButton() const { return _recommendButton; }
    Ref<Button> SaveButton() const { return _saveButton; }

private:
    Wired<LiveSEFavoriteListView> _listView{this, "_listView"};
    Wired<InputField> _nameInputField{this, "_nameInputField"};
    Wired<Button> _recommendButton{this, "_recommendButton"};
    Wired<Button> _saveButton{this, "_saveButton"};
    std::string _storedName;
    std::string _presetName;
};
