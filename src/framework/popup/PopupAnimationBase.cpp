#include "framework/popup/PopupAnimationBase.h"

#include "engine/canvas/CanvasGroup.h"

REGISTER_COMPONENT(Orvel::Popup::PopupAnimationBase);

namespace Orvel::Popup {

Task<> PopupAnimationBase::PlayPopupMotionAsync(bool isOpen)
{
    _isPlaying = true;
    _isShowing = true;
    if (_canvasGroup)
        _canvasGroup->SetInteractable(false);
    GetNode()->ActivateWithParents();

    co_await PlayMotionAsync(isOpen);

    if (_canvasGroup)
        _canvasGroup->SetInteractable(true);
    _isPlaying = false;
    _isShowing = isOpen;
}

} // namespace Orvel::Popup
