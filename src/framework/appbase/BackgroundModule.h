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

    // Mode::Keep changes nothing. Otherwise, if a path is given, shows its picture as soon as it is loaded, or the
    // Basic background if the picture cannot be loaded. Without a path, shows the background for `mode`. When calls
    // overlap, only the last one counts.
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
