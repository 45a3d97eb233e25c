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
    // The first entries are for rarity 1 and attribute 1. If the rarity is higher than the list is long, the last frame
    // is used.
    Setting<std::vector<std::shared_ptr<Picture>>> _spritesByRarity{this, "_spritesByRarity"};
    Setting<std::vector<Color>> _colorsByAttribute{this, "_colorsByAttribute"};
};
