#pragma once

#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"

namespace Engine {
class Camera;
}
namespace Shared::Services {
struct DJBoothMedley;
}

// Makes the picture of a set list that players can share. The widgets that it consists of are not on the screen, and
// are only rendered by a camera of their own.
class SetlistShareView : public Component {
public:
    // Throws if the covers of the songs cannot be loaded within some seconds.
    Task<std::shared_ptr<RenderTexture>> RenderAsync(Shared::Services::DJBoothMedley setlist);

private:
    Wired<Node> _picture{this, "_picture"};
    Wired<Camera> _camera{this, "_camera"};
    Wired<Label> _title{this, "_title"};
    Wired<TextureImage[]> _jackets{this, "_jackets"};
    Wired<Label[]> _musicNames{this, "_musicNames"};
};
