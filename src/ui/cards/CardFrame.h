#pragma once

#include "engine/graphics/Image.h"

struct CardMaster;

// The frame around a card, which shows its rarity. The frame of the lowest rarity is tinted in the colour of the card's
// attribute.
class CardFrame : public Component {
public:
    void Show(const CardMaster* card);

private:
    Wired<Image> _image{this, "_image"};
    // The first frame is for rarity 1, and the first colour is for attribute 1. The last frame is also used for all
    // higher rarities.
    Setting<std::vector<std::shared_ptr<Picture>>> _spritesByRarity{this, "_spritesByRarity"};
    Setting<std::vector<Color>> _colorsByAttribute{this, "_colorsByAttribute"};
};
