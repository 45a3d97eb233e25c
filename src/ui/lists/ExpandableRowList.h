#pragma once

#include "engine/motion/Tween.h"
#include "ui/lists/ExpandableRow.h"

namespace Engine {
class ScrollView;
}

// The side of an ExpandableVerticalListManager that knows no items: it makes the rows, and scrolls to one that opens.
class ExpandableRowList : public Component {
protected:
    void RemoveRows();
    // A closed copy of the template, below the others.
    Ref<ExpandableRow> AddRow();

private:
    void KeepInView(const ExpandableRow& row, float comingHeight);

    Setting<float> _toggleDuration{this, "_toggleDuration", 0.3f};
    Wired<ExpandableRow> _itemViewBase{this, "_itemViewBase"}; // Inactive, and outside the scroll view.
    Wired<ScrollView> _scrollRect{this, "_scrollRect"};        // Of the style `list`, which stacks the rows.
    Tween _scrolling;
};
