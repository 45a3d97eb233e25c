#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
}

namespace Orvel::Popup {

// The base of the animations with which a popup's window opens and closes. The component belongs on the window's node.
class PopupAnimationBase : public Component {
public:
    Task<> PlayPopupMotionAsync(bool isOpen);

    bool IsPlaying() const { return _isPlaying; }
    // True while the window is opening, open or closing.
    bool IsActive() const { return _isShowing; }

protected:
    virtual Task<> PlayMotionAsync(bool isOpen) = 0;

private:
    // This group is not interactable while the window opens or closes.
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup", Optional};
    bool _isPlaying = false;
    bool _isShowing = false;
};

} // namespace Orvel::Popup
