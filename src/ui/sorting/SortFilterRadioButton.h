#pragma once

#include "engine/graphics/Image.h"
#include "engine/widgets/Toggle.h"

namespace Engine {
class Label;
}

// One of the ways in which a list can be sorted.
class SortFilterRadioButton : public Component {
public:
    Ref<Toggle> GetToggle() const { return _toggle; }
    void SetText(std::string_view text);

    // Nothing for a member of CardParameterType without an icon. Throws std::invalid_argument for any other name.
    void ShowParameterIcon(std::string_view parameterName);

private:
    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<Image> _icon{this, "_icon"};
    Wired<Label> _text{this, "_text"};
    // The names of pictures by CardParameterType; "-" stands for none.
    Setting<std::vector<std::string>> _parameterIcons{this, "_parameterIcons"};
};
