#pragma once

#include "engine/widgets/Button.h"
#include "framework/popup/elements/BaseElement.h"

// The way to the settings, on the frame of the pause menu.
class OptionButtonElement : public Orvel::Popup::BaseElement {
public:
    // Moves it out of the popup's content, to its place on the window.
    void Initialize();
    Ref<Button> GetButton() const { return _button; }

private:
    Wired<Button> _button{this, "_button"};
    Setting<Vector2> _defaultPosition{this, "_defaultPosition"};
};
