#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class TextureImage;
}

// Covers the map with a still picture of the screen while it is built anew. No tap reaches those who stand on the new
// one already. On a dead line that takes minutes, so after a while one can leave.
class MapLoadingView : public Component {
public:
    Task<> ShowAsync();
    Task<> HideAsync();

private:
    Task<> KeepStillAsync();

    Wired<TextureImage> _image{this, "_image"};
    Task<> _stillness;
};
