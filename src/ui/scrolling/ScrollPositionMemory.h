#pragma once

#include "engine/widgets/Toggle.h"

// Stores the scroll positions of tabs that share a list. The position of a tab is stored when the player leaves the
// tab.
class ScrollPositionMemory : public Owner {
public:
    // At first, the stored position of each tab is the current position of the list. For the tab that is already
    // selected, it is 0.
    ScrollPositionMemory(const std::vector<Ref<Toggle>>& toggles, std::function<float()> getContentPosition);

    float GetScrollPosition(int index) const { return _contentPositions.at(index); }

private:
    std::vector<float> _contentPositions;
};
