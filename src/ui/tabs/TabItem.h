#pragma once

#include "engine/widgets/Toggle.h"

namespace Engine {
class Label;
}

// One tab of a bar, with one label for each of its two states.
class TabItem : public Component {
public:
    // Moves it behind its siblings, and drops the listeners that its toggle had.
    Ref<Toggle> SetData(std::string_view text);

private:
    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<Label> _onText{this, "_onText"};
    Wired<Label> _offText{this, "_offText"};
};
