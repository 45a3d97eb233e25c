#pragma once

#include "engine/graphics/TextureImage.h"

struct MusicMaster;

// The covers of a set list's songs.
class MedleyIconGrid : public Component {
public:
    // `musics` has one entry for each slot, which is null if the slot is empty. With `isShowNoOwnedInfo`, songs that
    // the player does not own are marked.
    void SetData(const std::vector<const MusicMaster*>& musics, bool isShowNoOwnedInfo);

private:
    Wired<TextureImage[]> _cellImage{this, "_cellImage"};
    Wired<Node[]> _noOwndedImage{this, "_noOwndedImage"};
    Wired<Node[]> _noSetMusicImage{this, "_noSetMusicImage"};
};
