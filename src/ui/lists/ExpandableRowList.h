#pragma once

#include "engine/motion/Tween.h"
#include "ui/lists/ExpandableRow.h"

namespace Engine {
class ScrollView;
}

// The part of an ExpandableVerticalListManager that does not depend on the type of its items. It makes the rows, and
// scrolls to a row that opens.
class ExpandableRowList : public Component {
protected:
    void RemoveRows();
    // Adds a closed row below the others.
    Ref<ExpandableRow> AddRow();

private:
    void KeepInView(const ExpandableRow& row, float comingHeight);

    Setting<float> _toggleDuration{this, "_toggleDuration", 0.3f};
    // The pattern for the rows. It is inactive, and lies outside the scroll view.
    Wired<ExpandableRow> _itemViewBase{this, "_itemViewBase"};
    Wired<ScrollView> _scrollRect{this, "_scrollRect"}; // has the style `list`, which stacks the rows
    Tween _scrolling;
};
