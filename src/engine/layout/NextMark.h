#pragma once

#include "engine/scene/Component.h"

#include <string>

namespace Engine {

// Marks what a new player would use next on a screen: a button to press, a toggle to switch on, a text field to fill.
// `./play --until` follows these marks. Layouts add them by the attribute `next`.
class NextMark : public Component {
public:
    // The text to type into a text field. Empty for other widgets.
    const std::string& Text() const { return _text; }
    void SetText(std::string text) { _text = std::move(text); }

private:
    Setting<std::string> _text{this, "nextText"};
};

} // namespace Engine
