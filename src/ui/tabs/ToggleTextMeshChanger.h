#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

// Shows one label while the toggle on its node is on, and another while it is off. The hidden label is only
// transparent, so it still takes up space.
class ToggleTextMeshChanger : public Component {
protected:
    void OnStart() override;

private:
    Wired<Label> _offText{this, "_offText", Optional};
    Wired<Label> _onText{this, "_onText", Optional};
};
