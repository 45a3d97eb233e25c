#pragma once

#include "framework/appbase/FadeModuleBase.h"

#include <string>

namespace Engine {
class Texture;
class TextureImage;
} // namespace Engine

// The background that is shown behind the standard screens.
class BackgroundModule : public FadeModuleBase {
public:
    // The first three values are also indices into _objects.
    enum class Mode { Basic, Texture, Live, Keep, None };

    // Shows the background for `mode`. If `texturePath` is not empty, shows that picture instead, as soon as it is
    // loaded. If the picture cannot be loaded, shows the Basic background. Mode::Keep changes nothing, even with a
    // path. When calls overlap, only the last one counts.
    Task<> ShowAsync(Mode mode, std::string texturePath = {});
    // From now on, the size of the background follows the height of the screen.
    void Rescale();

    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override;

private:
    struct Look {
        Mode mode = Mode::Basic;
        std::shared_ptr<Texture> texture;
    };

    void Show(Look look);

    Wired<Node[]> _objects{this, "_objects"};
    Wired<TextureImage> _image{this, "_image"};
    int _latestRequest = 0;
    Look _shown;
    Look _ofFormerScreen;
};
