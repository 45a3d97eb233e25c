#pragma once

#include "engine/widgets/Button.h"
#include "framework/popup/elements/BaseElement.h"

// The button on the frame of the pause menu that opens the settings.
class OptionButtonElement : public Orvel::Popup::BaseElement {
public:
    // Moves the button out of the popup's content, to its place on the frame of the window.
    void Initialize();
    Ref<Button> GetButton() const { return _button; }

private:
    Wired<Button> _button{this, "_button"};
    Setting<Vector2> _defaultPosition{this, "_defaultPosition"};
};
