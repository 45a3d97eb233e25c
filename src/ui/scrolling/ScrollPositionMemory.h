#pragma once

#include "engine/widgets/Toggle.h"

// For tabs that share a list: remembers the scroll position that the list had when the player left each tab.
class ScrollPositionMemory : public Owner {
public:
    // Until the player leaves a tab for the first time, the position of this tab is the position that the list has when
    // this object is created. For the tab that is selected at that time, it is 0.
    ScrollPositionMemory(const std::vector<Ref<Toggle>>& toggles, std::function<float()> getContentPosition);

    float GetScrollPosition(int index) const { return _contentPositions.at(index); }

private:
    std::vector<float> _contentPositions;
};
