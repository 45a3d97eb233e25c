#pragma once

#include "engine/widgets/Toggle.h"

namespace Engine {
class Label;
}

// One tab of a bar. It has one label for when it is on, and another for when it is off.
class TabItem : public Component {
public:
    // Sets the text. Also makes the tab the last child of its parent, and removes all handlers from the toggle's
    // OnChanged.
    Ref<Toggle> SetData(std::string_view text);

private:
    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<Label> _onText{this, "_onText"};
    Wired<Label> _offText{this, "_offText"};
};
