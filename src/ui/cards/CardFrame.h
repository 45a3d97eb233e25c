#pragma once

#include "engine/graphics/Image.h"

struct CardMaster;

// The frame of a card's rarity. That of the lowest has the colour of the card's attribute.
class CardFrame : public Component {
public:
    void Show(const CardMaster* card);

private:
    Wired<Image> _image{this, "_image"};
    // Both from 1 on. The last frame serves all rarities that are higher.
    Setting<std::vector<std::shared_ptr<Picture>>> _spritesByRarity{this, "_spritesByRarity"};
    Setting<std::vector<Color>> _colorsByAttribute{this, "_colorsByAttribute"};
};
