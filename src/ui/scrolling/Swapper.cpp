#include "ui/scrolling/Swapper.h"

#include "engine/canvas/Rect.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(Swapper);

void Swapper::Initialize()
{
    for (const Ref<Button>& button : _modeToggleButtons) {
        OnPress(this, button, [this] {
            ClearSelection();
            SetActive(!IsActive());
        });
    }
}

Task<> Swapper::SelectSwapTargetAsync(int targetIndex, Ref<Rect> targetObject, SwapTask onSwap)
{
    // While a swap is running, the two items are not yet at their new places, so taps are ignored.
    if (_isSwapping)
        co_return;
    if (!_targetIndex) {
        _targetIndex = targetIndex;
        Frame(*targetObject);
        co_return;
    }

    _isSwapping = true;
    OnExit finish([this] {
        _isSwapping = false;
        ClearSelection();
    });
    if (*_targetIndex != targetIndex)
        co_await onSwap(*_targetIndex, targetIndex);
}

void Swapper::Frame(const Rect& target)
{
    _targetFrame->SetPivot(target.Pivot());
    _targetFrame->SetSize(target.Size() * target.Scale().XY());
    _targetFrame->SetWorldPosition(target.WorldPosition());
    _targetFrame->SetActive(true);
}

void Swapper::ClearSelection()
{
    _targetIndex.reset();
    _targetFrame->SetActive(false);
}
