#pragma once

#include "engine/widgets/Slider.h"

namespace Engine {
class Label;
}

// A slider with a numbered scale. The lowest numbers of the scale can be disabled.
class ScaleSlider : public Component {
public:
    Ref<Slider> GetSlider() const { return _slider; }

    // Call it only once. The scale goes from 0 to `maxValue`. Numbers below `minValue` look disabled and cannot be
    // chosen.
    void Initialize(int maxValue, int minValue);

private:
    Wired<Slider> _slider{this, "_slider"};
    Wired<Label> _scaleElement{this, "_scaleElement"};
    Wired<Node> _markCannotElement{this, "_markCannotElement"};
};
