#pragma once

#include "engine/widgets/Button.h"

// A mode in which the player taps two items of a list to swap them. The mode is on while this component's node is
// active.
class Swapper : public Component {
public:
    using SwapTask = std::function<Task<>(int first, int second)>;

    // Connects the buttons that switch this mode, the swapping of items, on and off. The buttons must not be inside
    // this component's node, because the node is inactive while the mode is off.
    void Initialize();

    bool IsActive() const { return GetNode()->IsActive(); }
    bool Interactable() const { return _modeToggleButtons[0]->Interactable(); }
    void SetInteractable(bool isInteractable) { _modeToggleButtons[0]->SetInteractable(isInteractable); }

    // Call this when an item is tapped. The first tap marks the item with a frame. A second tap on another item calls
    // `onSwap` to swap the two items. A second tap on the same item removes the frame.
    Task<> SelectSwapTargetAsync(int targetIndex, Ref<Rect> targetObject, SwapTask onSwap);

private:
    void Frame(const Rect& target);
    void ClearSelection();

    Wired<Button[]> _modeToggleButtons{this, "_modeToggleButtons"};
    Wired<Rect> _targetFrame{this, "_targetFrame"};
    std::optional<int> _targetIndex;
    bool _isSwapping = false;
};
