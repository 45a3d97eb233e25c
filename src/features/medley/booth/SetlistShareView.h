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

// The picture of a set list that players send to others. It stands out of sight and is only seen by its own camera.
class SetlistShareView : public Component {
public:
    // The picture lasts as long as it is held.
    Task<std::shared_ptr<RenderTexture>> RenderAsync(Shared::Services::DJBoothMedley setlist);

private:
    Wired<Node> _picture{this, "_picture"};
    Wired<Camera> _camera{this, "_camera"};
    Wired<Label> _title{this, "_title"};
    Wired<TextureImage[]> _jackets{this, "_jackets"};
    Wired<Label[]> _musicNames{this, "_musicNames"};
};
