#pragma once

#include "engine/motion/Tween.h"
#include "ui/lists/ExpandableRow.h"

namespace Engine {
class ScrollView;
}

// The part of an ExpandableVerticalListManager that does not depend on the type of its items. It creates the rows, and
// scrolls when a row opens.
class ExpandableRowList : public Component {
protected:
    void RemoveRows();
    // Adds a closed row below the others.
    Ref<ExpandableRow> AddRow();

private:
    void KeepInView(const ExpandableRow& row, float comingHeight);

    Setting<float> _toggleDuration{this, "_toggleDuration", 0.3f};
    // The template for the rows. It is inactive, and not inside the scroll view.
    Wired<ExpandableRow> _itemViewBase{this, "_itemViewBase"};
    // The scroll view with the rows. It has the style `list`, which arranges the rows below each other.
    Wired<ScrollView> _scrollRect{this, "_scrollRect"};
    Tween _scrolling;
};
