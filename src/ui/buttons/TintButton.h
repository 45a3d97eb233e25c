#pragma once

#include "ui/buttons/SingleTouchButton.h"

// A button whose colours for its states (normal, pressed, disabled) tint all graphics inside it, also hidden ones.
// Graphics that are added after the button wakes are not tinted.
class TintButton : public SingleTouchButton {
protected:
    void OnWake() override;
};
