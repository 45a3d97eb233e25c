#pragma once

#include "engine/widgets/Toggle.h"

// For tabs that share a list: remembers the scroll position that the list had when the player left each tab.
class ScrollPositionMemory : public Owner {
public:
    // Before the player has left a tab, its position is 0 if it is selected at this time. For all other tabs, it is the
    // list's current position.
    ScrollPositionMemory(const std::vector<Ref<Toggle>>& toggles, std::function<float()> getContentPosition);

    float GetScrollPosition(int index) const { return _contentPositions.at(index); }

private:
    std::vector<float> _contentPositions;
};
