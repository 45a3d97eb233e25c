#pragma once

#include "engine/graphics/TextureImage.h"

// The covers of the songs on a player's wish list. Hidden when the list is empty.
class MusicWishListView : public Component {
public:
    void SetList(const std::vector<int>& musicIds);

private:
    Wired<TextureImage[]> _jackets{this, "_jackets"};
};
