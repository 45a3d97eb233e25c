#pragma once

#include "engine/graphics/Image.h"
#include "engine/widgets/Toggle.h"

namespace Engine {
class Label;
}

// The radio button for one way to sort a list. Despite the name, filters do not use it: each filter has a CheckBox.
class SortFilterRadioButton : public Component {
public:
    Ref<Toggle> GetToggle() const { return _toggle; }
    void SetText(std::string_view text);

    // `parameterName` is the name of a CardParameterType. Throws std::invalid_argument if there is no such type. Does
    // nothing if the type has no icon.
    void ShowParameterIcon(std::string_view parameterName);

private:
    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<Image> _icon{this, "_icon"};
    Wired<Label> _text{this, "_text"};
    // The name of a picture for each CardParameterType, or "-" for none.
    Setting<std::vector<std::string>> _parameterIcons{this, "_parameterIcons"};
};
