#pragma once

#include "engine/widgets/Toggle.h"

// Stores the scroll positions of tabs that share a list. The position of a tab is stored when the player leaves the
// tab.
class ScrollPositionMemory : public Owner {
public:
    // Until the player leaves a tab for the first time, its position is 0 if the tab is selected now, and
    // otherwise the present position of the list.
    ScrollPositionMemory(const std::vector<Ref<Toggle>>& toggles, std::function<float()> getContentPosition);

    float GetScrollPosition(int index) const { return _contentPositions.at(index); }

private:
    std::vector<float> _contentPositions;
};
