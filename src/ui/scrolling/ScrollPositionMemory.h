#pragma once

#include "engine/widgets/Toggle.h"

// Stores the scroll positions of tabs that share a list. The position of a tab is stored when the player leaves the
// tab.
class ScrollPositionMemory : public Owner {
public:
    // At first, the position of the selected tab is set to 0, and that of every other tab to the present position of
    // the list.
    ScrollPositionMemory(const std::vector<Ref<Toggle>>& toggles, std::function<float()> getContentPosition);

    float GetScrollPosition(int index) const { return _contentPositions.at(index); }

private:
    std::vector<float> _contentPositions;
};
