#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/scene/Component.h"

class LoopText;
class MusicCategoryLabel;
struct MusicMaster;

// A new song. The jacket is null if it could not be loaded.
struct ReleasedSong {
    const MusicMaster* Music = nullptr;
    std::shared_ptr<Texture> Jacket;
};

class NewReleaseJacketCell : public Component {
public:
    void SetData(const ReleasedSong& song);
    // Lets the title and the credits scroll sideways, if they are too long for their lines.
    void PlayLoopText();

private:
    Wired<TextureImage> _jacket{this, "_jacket"};
    Wired<LoopText> _title{this, "_title"};
    Wired<LoopText> _authors{this, "_authors"};
    Wired<MusicCategoryLabel> _categoryLabel{this, "_categoryLabel"};
};
