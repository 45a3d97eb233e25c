#pragma once

#include "engine/widgets/Slider.h"

namespace Engine {
class Label;
}

// A slider over a numbered scale, whose lowest numbers may be barred.
class ScaleSlider : public Component {
public:
    Ref<Slider> GetSlider() const { return _slider; }

    // Call it once. The scale runs from 0; what lies below `minValue` is marked and cannot be chosen.
    void Initialize(int maxValue, int minValue);

private:
    Wired<Slider> _slider{this, "_slider"};
    Wired<Label> _scaleElement{this, "_scaleElement"};
    Wired<Node> _markCannotElement{this, "_markCannotElement"};
};
