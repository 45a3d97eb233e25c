#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/motion/ClipPlayer.h"

// Brings the pictures of a band in, and takes them out again.
class StorySelectUnitInfoAnimation : public Component {
public:
    using Textures = std::vector<std::shared_ptr<Texture>>;

    // Each at its own size; places without a texture stay empty.
    void PlayIn(const Textures& textures);
    Task<> PlayOutAsync();

private:
    Wired<TextureImage[]> _images{this, "_images"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    Setting<std::string> _inAnimation{this, "_inAnimation", "In"};
    Setting<std::string> _outAnimation{this, "_outAnimation", "Out"};
};
