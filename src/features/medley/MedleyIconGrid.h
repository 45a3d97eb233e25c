#pragma once

#include "engine/graphics/TextureImage.h"

struct MusicMaster;

// The covers of a set list's songs.
class MedleyIconGrid : public Component {
public:
    // By slot; null is an empty one. With `isShowNoOwnedInfo` songs that the player lacks are marked.
    void SetData(const std::vector<const MusicMaster*>& musics, bool isShowNoOwnedInfo);

private:
    Wired<TextureImage[]> _cellImage{this, "_cellImage"};
    Wired<Node[]> _noOwndedImage{this, "_noOwndedImage"};
    Wired<Node[]> _noSetMusicImage{this, "_noSetMusicImage"};
};
