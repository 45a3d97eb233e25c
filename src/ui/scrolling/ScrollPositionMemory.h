#pragma once

#include "engine/widgets/Toggle.h"

// Stores the scroll positions of tabs that share a list. The position of a tab is stored when the player leaves the
// tab.
class ScrollPositionMemory : public Owner {
public:
    // At first, the stored position is 0 for the selected tab, and the current position of the list for all other tabs.
    ScrollPositionMemory(const std::vector<Ref<Toggle>>& toggles, std::function<float()> getContentPosition);

    float GetScrollPosition(int index) const { return _contentPositions.at(index); }

private:
    std::vector<float> _contentPositions;
};
