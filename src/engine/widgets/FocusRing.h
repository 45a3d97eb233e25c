#pragma once

#include "engine/scene/Component.h"

namespace Engine {

class FocusRing : public Component {
protected:
    void UpdateLate() override;

private:
    Wired<Rect> _ring{this, "ring"};
};

} // namespace Engine
