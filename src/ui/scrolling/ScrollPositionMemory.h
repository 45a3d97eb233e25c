#pragma once

#include "engine/widgets/Toggle.h"

// Remembers for each tab the scroll position of its list when the player last left the tab.
class ScrollPositionMemory : public Owner {
public:
    // At first, the remembered position of the selected tab is 0, and that of the others is the present position.
    ScrollPositionMemory(const std::vector<Ref<Toggle>>& toggles, std::function<float()> getContentPosition);

    float GetScrollPosition(int index) const { return _contentPositions.at(index); }

private:
    std::vector<float> _contentPositions;
};
