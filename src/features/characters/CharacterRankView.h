#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"

struct CharacterMaster;

// Shows a character's picture and rank, and how far their parameters can be trained at this rank.
class CharacterRankView : public Component {
public:
    // Completes when the picture has been loaded.
    Task<> RenderAsync(const CharacterMaster* character);

private:
    Wired<Label> _rank{this, "_rank"};
    Wired<Label> _limit{this, "_limit"};
    Wired<TextureImage> _image{this, "_image"};
};
