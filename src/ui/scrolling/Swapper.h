#pragma once

#include "engine/widgets/Button.h"

// A mode in which the player swaps two items of a list by tapping one after the other. It is on while this component's
// node is active.
class Swapper : public Component {
public:
    using SwapTask = std::function<Task<>(int first, int second)>;

    // Connects the buttons that switch the mode on and off. They are outside this node, because it is inactive while
    // the mode is off.
    void Initialize();

    bool IsActive() const { return GetNode()->IsActive(); }
    bool Interactable() const { return _modeToggleButtons[0]->Interactable(); }
    void SetInteractable(bool isInteractable) { _modeToggleButtons[0]->SetInteractable(isInteractable); }

    // Call this when an item is tapped. The first tap puts a frame around the item. The second tap swaps the two items
    // by calling `onSwap`, or only removes the frame when it is on the same item.
    Task<> SelectSwapTargetAsync(int targetIndex, Ref<Rect> targetObject, SwapTask onSwap);

private:
    void Frame(const Rect& target);
    void ClearSelection();

    Wired<Button[]> _modeToggleButtons{this, "_modeToggleButtons"};
    Wired<Rect> _targetFrame{this, "_targetFrame"};
    std::optional<int> _targetIndex;
    bool _isSwapping = false;
};
