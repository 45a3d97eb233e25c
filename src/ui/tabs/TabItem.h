#pragma once

#include "engine/widgets/Toggle.h"

namespace Engine {
class Label;
}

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
