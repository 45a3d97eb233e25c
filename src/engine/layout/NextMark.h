#pragma once

#include "engine/scene/Component.h"

#include <string>

namespace Engine {

// Marks what a newcomer would use next on a screen: a button to press, a toggle to switch on, a field to fill.
// Layouts add it by the attribute next.
class NextMark : public Component {
public:
    // What to type into a field; empty for other widgets.
    const std::string& Text() const { return _text; }
    void SetText(std::string text) { _text = std::move(text); }

private:
    Setting<std::string> _text{this, "nextText"};
};

} // namespace Engine
