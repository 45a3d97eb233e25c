#pragma once

#include "engine/graphics/Image.h"

namespace Orvel::ADV {

// An image over the whole stage. Its material draws the effect.
class ADVViewShaderEffect : public Component {
public:
    // `effectName` is the name of a layout whose root is an image with the effect's material. When the layout is
    // missing, that is logged and the current effect is hidden.
    Task<> ShowAsync(std::string effectName);
    void Hide();

private:
    Wired<Image> _effect{this, "_effect"};
    int _hideCount = 0;
};

} // namespace Orvel::ADV
