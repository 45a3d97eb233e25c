#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Graphic;
} // namespace Engine

namespace Orvel::Popup {

class PopupAnimationBase;
class PopupContentBase;

// The window of a dialog, with a title, one content and a row of buttons. Ready-made message boxes are shown by another
// class Popup, which is in the global namespace.
class Popup : public Component {
public:
    void SetContent(Ref<PopupContentBase> content);

    Ref<Rect> HeaderArea() const { return _headerArea; }
    Ref<PopupAnimationBase> PopupAnimation() const { return _popupAnimation; }
    Ref<Rect> BottomButtonContainer() const { return _bottomButtonContainer; }
    // The layer that darkens the screen behind the window, and the window's own background.
    Ref<Graphic> Shade() const { return _shade; }
    Ref<Graphic> WindowBackground() const { return _windowBackground; }

    void SetOutSideButtonInteractable(bool interactable);
    Task<> OnClickOutSideAsync();

private:
    Wired<Rect> _headerArea{this, "_headerArea"};
    Wired<Node> _contentContainer{this, "_contentContainer"};
    Wired<PopupAnimationBase> _popupAnimation{this, "_popupAnimation"};
    Wired<Button> _outSideButton{this, "_outSideButton"};
    Wired<Rect> _bottomButtonContainer{this, "_bottomButtonContainer"};
    Wired<Graphic> _shade{this, "_shade"};
    Wired<Graphic> _windowBackground{this, "_windowBackground"};
};

} // namespace Orvel::Popup
