#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/scene/Component.h"

class LoopText;
class MusicCategoryLabel;
struct MusicMaster;

// A song with its jacket, which is null when it cannot be had.
struct ReleasedSong {
    const MusicMaster* Music = nullptr;
    std::shared_ptr<Texture> Jacket;
};

class NewReleaseJacketCell : public Component {
public:
    void SetData(const ReleasedSong& song);
    // A title or credits that are too long for their line run through it.
    void PlayLoopText();

private:
    Wired<TextureImage> _jacket{this, "_jacket"};
    Wired<LoopText> _title{this, "_title"};
    Wired<LoopText> _authors{this, "_authors"};
    Wired<MusicCategoryLabel> _categoryLabel{this, "_categoryLabel"};
};
