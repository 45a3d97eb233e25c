#pragma once

#include "engine/widgets/Toggle.h"

// Remembers for each tab where its list stood when the tab was left.
class ScrollPositionMemory : public Owner {
public:
    // Tabs that are off now begin with the present position, the one that is on with 0.
    ScrollPositionMemory(const std::vector<Ref<Toggle>>& toggles, std::function<float()> getContentPosition);

    float GetScrollPosition(int index) const { return _contentPositions.at(index); }

private:
    std::vector<float> _contentPositions;
};
