#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class TextureImage;
}

// Covers the screen with a screenshot while another map is being built, so that the player cannot tap people on the
// unfinished map. Input is also blocked, but only for some seconds: on a dead connection, building can take minutes,
// and the player must be able to leave.
class MapLoadingView : public Component {
public:
    Task<> ShowAsync();
    Task<> HideAsync();

private:
    Task<> KeepStillAsync();

    Wired<TextureImage> _image{this, "_image"};
    Task<> _stillness;
};
