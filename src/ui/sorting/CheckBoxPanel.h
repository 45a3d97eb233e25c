#pragma once

#include "engine/streams/Subject.h"
#include "ui/sorting/AnyEnumMember.h"
#include "ui/sorting/FilterItem.h"

#include <set>

namespace Engine {
class Label;
class ToggleGroup;
} // namespace Engine
class CheckBox;

enum class CheckBoxSelectionMode { None, One, Multi };

// One group of filters: a heading, and a check box for each filter.
class CheckBoxPanel : public Component {
public:
    // Call it only once. With `hasAllFilter`, the first box is "all", which lets every item through. Either this box is
    // on, or at least one of the other boxes.
    template <class T> void Show(AnyEnumMember type, const std::vector<FilterItem<T>>& items, bool hasAllFilter)
    {
        std::vector<std::string> names;
        for (const FilterItem<T>& item : items)
            names.push_back(item.Name);
        Show(type, names, hasAllFilter);
    }
    virtual void Show(AnyEnumMember type, const std::vector<std::string>& names, bool hasAllFilter);

    // Emitted when the player or SetValue() changes a box, with the new state of this box. If the change also switches
    // other boxes off, such as "all", they are already off. In a panel of radio buttons, only the newly selected button
    // is reported, and not the one that was selected before.
    const Stream<bool>& OnValueChanged() const { return _onValueChanged; }

    // Switches these boxes on and all others off. Changes are reported after all boxes have been set. Invalid indices
    // are ignored.
    void SetValue(const std::set<int>& selectIndices);
    std::set<int> GetOnValues() const;

private:
    void Decorate(CheckBox& box, AnyEnumMember type, int index, const std::string& name);
    void FollowFavoriteDeck(CheckBox& box, int deckId);
    void KeepAllFilterRules(int index, bool isOn);

    Wired<CheckBox> _checkBoxBase{this, "_checkBoxBase"};
    Wired<Node> _checkBoxArea{this, "_checkBoxArea"};
    Wired<Label> _headerText{this, "_headerText"};
    Wired<Label> _alphabetsText{this, "_alphabetsText", Optional};
    Wired<ToggleGroup> _toggleGroup{this, "_toggleGroup"};

    std::vector<Ref<CheckBox>> _checkBoxList;
    CheckBoxSelectionMode _selectionMode = CheckBoxSelectionMode::Multi;
    Subject<bool> _onValueChanged;
};
