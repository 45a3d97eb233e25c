#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
class Slider;
} // namespace Engine

class SliderLabel : public Component {
protected:
    void OnStart() override;

private:
    Wired<Slider> _slider{this, "_slider"};
    Wired<Label> _label{this, "_label"};
    Setting<std::string> _format{this, "_format", "{0}"}; // "{0:1}" shows one decimal
};
