#pragma once

#include "features/options/sounds/slots/LiveSEFavoriteCell.h"
#include "ui/lists/FavoriteGridView.h"

class InputField;

class LiveSEFavoriteListView : public FavoriteGridView<LiveSEFavoriteCell, LiveSEModel::Pointer> {
public:
    // Shows where the picked sound can go; null when there is none.
    void RenderSettable(const LiveSEMaster* target);
};

// The preset that is edited: its slots, its name, and the buttons that fill and save it.
class LiveSEFavoriteView : public Component {
public:
    void Initialize(std::string presetName);
    // As it is edited.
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
