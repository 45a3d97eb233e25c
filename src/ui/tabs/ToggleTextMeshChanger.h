#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

// Shows one of two labels by the state of the toggle on its node. The other one turns transparent and keeps its room.
class ToggleTextMeshChanger : public Component {
protected:
    void OnStart() override;

private:
    Wired<Label> _offText{this, "_offText", Optional};
    Wired<Label> _onText{this, "_onText", Optional};
};
