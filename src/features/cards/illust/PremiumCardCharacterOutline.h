#pragma once

#include "engine/graphics/TextureImage.h"

// The figure of a premium card, with a bright outline.
class PremiumCardCharacterOutline : public Component {
public:
    // Draws the figure with its outline into a texture. The texture is not drawn again while the figure moves, because
    // the figure does not change its shape.
    void Show(const std::shared_ptr<Texture>& figure);

private:
    Wired<TextureImage> _renderer{this, "_renderer"};
    Setting<float> _outlineWidth{this, "_outlineWidth"}; // in pixels of the figure's texture
    Setting<Color> _outlineColor{this, "_outlineColor"};
};
