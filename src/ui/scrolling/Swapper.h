#pragma once

#include "engine/widgets/Button.h"

// A mode in which two taps exchange two things of a list. It is on while the swapper's node is active.
class Swapper : public Component {
public:
    using SwapTask = std::function<Task<>(int first, int second)>;

    // Wires the buttons that switch the mode. They lie outside its node, which sleeps while the mode is off.
    void Initialize();

    bool IsActive() const { return GetNode()->IsActive(); }
    bool Interactable() const { return _modeToggleButtons[0]->Interactable(); }
    void SetInteractable(bool isInteractable) { _modeToggleButtons[0]->SetInteractable(isInteractable); }

    // The first tap frames its target. The second swaps the two, or takes the frame away when it is on the same.
    Task<> SelectSwapTargetAsync(int targetIndex, Ref<Rect> targetObject, SwapTask onSwap);

private:
    void Frame(const Rect& target);
    void ClearSelection();

    Wired<Button[]> _modeToggleButtons{this, "_modeToggleButtons"};
    Wired<Rect> _targetFrame{this, "_targetFrame"};
    std::optional<int> _targetIndex;
    bool _isSwapping = false;
};
