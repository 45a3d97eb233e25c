#pragma once

#include "framework/appbase/FadeModuleBase.h"

#include <string>

namespace Engine {
class Texture;
class TextureImage;
} // namespace Engine

// What lies behind the standard screens.
class BackgroundModule : public FadeModuleBase {
public:
    // The first three are the numbers of the objects in the layout.
    enum class Mode { Basic, Texture, Live, Keep, None };

    // With a path, any mode but Keep shows that picture once it is there; Basic when it cannot be had.
    // Of calls that overlap, the last one counts.
    Task<> ShowAsync(Mode mode, std::string texturePath = {});
    // From now on it scales with the screen's height.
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
