#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
}

namespace Orvel::Popup {

// How a window opens and closes; it sits on the window's node.
class PopupAnimationBase : public Component {
public:
    Task<> PlayPopupMotionAsync(bool isOpen);

    bool IsPlaying() const { return _isPlaying; }
    // From the start of any motion until a closing one has ended.
    bool IsActive() const { return _isShowing; }

protected:
    virtual Task<> PlayMotionAsync(bool isOpen) = 0;

private:
    // Not interactable during a motion.
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup", Optional};
    bool _isPlaying = false;
    bool _isShowing = false;
};

} // namespace Orvel::Popup
