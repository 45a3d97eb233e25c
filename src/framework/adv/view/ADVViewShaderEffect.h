#pragma once

#include "engine/graphics/Image.h"

namespace Orvel::ADV {

// An image over the whole stage whose material is the effect.
class ADVViewShaderEffect : public Component {
public:
    // An effect is a layout whose root is an image with the material. A missing one is logged and hides the view.
    Task<> ShowAsync(std::string effectName);
    void Hide();

private:
    Wired<Image> _effect{this, "_effect"};
    int _hideCount = 0;
};

} // namespace Orvel::ADV
