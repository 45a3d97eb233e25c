#pragma once

#include "engine/widgets/Toggle.h"

// Stores the scroll positions of tabs that share a list. The position of a tab is stored when the player leaves the
// tab.
class ScrollPositionMemory : public Owner {
public:
    // Also stores a first position for each tab, which is valid until the player leaves the tab: 0 for the tab that is
    // selected now, and the present position of the list for all others.
    ScrollPositionMemory(const std::vector<Ref<Toggle>>& toggles, std::function<float()> getContentPosition);

    float GetScrollPosition(int index) const { return _contentPositions.at(index); }

private:
    std::vector<float> _contentPositions;
};
