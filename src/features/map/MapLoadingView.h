#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class TextureImage;
}

// Covers the map with a still picture of the screen while it is built anew.
class MapLoadingView : public Component {
public:
    Task<> ShowAsync();
    Task<> HideAsync();

private:
    Wired<TextureImage> _image{this, "_image"};
};
