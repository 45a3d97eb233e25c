#pragma once

#include "engine/graphics/TextureImage.h"

class PremiumCardCharacterOutline : public Component {
public:
    // Draws `figure` with an outline into a texture, and shows this texture. One drawing is enough, because the figure
    // moves without changing its shape.
    void Show(const std::shared_ptr<Texture>& figure);

private:
    Wired<TextureImage> _renderer{this, "_renderer"};
    Setting<float> _outlineWidth{this, "_outlineWidth"}; // in pixels of the figure's texture
    Setting<Color> _outlineColor{this, "_outlineColor"};
};
