#pragma once

#include "engine/graphics/TextureImage.h"

// The covers of the songs that a player wishes for. Absent when there are none.
class MusicWishListView : public Component {
public:
    void SetList(const std::vector<int>& musicIds);

private:
    Wired<TextureImage[]> _jackets{this, "_jackets"};
};
