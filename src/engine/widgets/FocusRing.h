#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Draws a ring around the focused widget, so that somebody who plays with the keyboard sees where the focus is.
class FocusRing : public Component {
protected:
    void UpdateLate() override;

private:
    Wired<Rect> _ring{this, "ring"};
};

} // namespace Engine
