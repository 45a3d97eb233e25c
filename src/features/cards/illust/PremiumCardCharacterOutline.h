#pragma once

#include "engine/graphics/TextureImage.h"

// The figure of a premium card, with a bright outline.
class PremiumCardCharacterOutline : public Component {
public:
    // The outline is drawn into the texture only once, because the figure only moves as a whole.
    void Show(const std::shared_ptr<Texture>& figure);

private:
    Wired<TextureImage> _renderer{this, "_renderer"};
    Setting<float> _outlineWidth{this, "_outlineWidth"}; // in pixels of the figure
    Setting<Color> _outlineColor{this, "_outlineColor"};
};
