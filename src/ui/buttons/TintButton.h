#pragma once

#include "ui/buttons/SingleTouchButton.h"

// A button whose colour block tints every graphic that lies on it when it wakes, hidden ones too.
class TintButton : public SingleTouchButton {
protected:
    void OnWake() override;
};
