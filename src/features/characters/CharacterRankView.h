#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"

struct CharacterMaster;

// A character's rank on their picture, with how far it lets their parameters be trained.
class CharacterRankView : public Component {
public:
    // Done when the picture is in place.
    Task<> RenderAsync(const CharacterMaster* character);

private:
    Wired<Label> _rank{this, "_rank"};
    Wired<Label> _limit{this, "_limit"};
    Wired<TextureImage> _image{this, "_image"};
};
