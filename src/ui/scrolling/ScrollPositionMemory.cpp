#include "ui/scrolling/ScrollPositionMemory.h"

ScrollPositionMemory::ScrollPositionMemory(const std::vector<Ref<Toggle>>& toggles,
                                           std::function<float()> getContentPosition)
    : _contentPositions(toggles.size())
{
    for (std::size_t index = 0; index < toggles.size(); ++index) {
        toggles[index]->State().Subscribe(this, [this, index, getContentPosition](bool isOn) {
            if (!isOn)
                _contentPositions[index] = getContentPosition();
        });
    }
}
