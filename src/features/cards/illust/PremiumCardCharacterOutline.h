#pragma once

#include "engine/graphics/TextureImage.h"

// The figure of a premium card with a line of light around it.
class PremiumCardCharacterOutline : public Component {
public:
    // The line is drawn once: the figure only ever moves as a whole.
    void Show(const std::shared_ptr<Texture>& figure);

private:
    Wired<TextureImage> _renderer{this, "_renderer"};
    Setting<float> _outlineWidth{this, "_outlineWidth"}; // in pixels of the figure
    Setting<Color> _outlineColor{this, "_outlineColor"};
};
