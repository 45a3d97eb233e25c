#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Shows who plays by keys where they are: keeps a ring around the focused widget.
class FocusRing : public Component {
protected:
    void UpdateLate() override;

private:
    Wired<Rect> _ring{this, "ring"};
};

} // namespace Engine
