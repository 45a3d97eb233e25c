#pragma once

#include "ui/buttons/SingleTouchButton.h"

// A button that tints all graphics inside it, including hidden ones, with the colour for its state, such as pressed or
// disabled. Graphics that are added after the button wakes are not tinted.
class TintButton : public SingleTouchButton {
protected:
    void OnWake() override;
};
