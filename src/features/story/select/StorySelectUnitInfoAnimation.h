#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/motion/ClipPlayer.h"

class StorySelectUnitInfoAnimation : public Component {
public:
    using Textures = std::vector<std::shared_ptr<Texture>>;

    // Shows each texture at its own size. Places for which there is no texture stay empty.
    void PlayIn(const Textures& textures);
    Task<> PlayOutAsync();

private:
    Wired<TextureImage[]> _images{this, "_images"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    Setting<std::string> _inAnimation{this, "_inAnimation", "In"};
    Setting<std::string> _outAnimation{this, "_outAnimation", "Out"};
};
