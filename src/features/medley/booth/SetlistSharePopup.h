#pragma once

#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/TextureImage.h"
#include "engine/widgets/Button.h"
#include "framework/popup/FullScreenPopupContentBase.h"

// Shows the picture of a set list, and lets the player share it outside the game, with a link to their club.
class SetlistSharePopup : public FullScreenPopupContentBase {
public:
    using FullScreenPopupContentBase::ShowAsync;
    Task<> ShowAsync(std::string setlistName, std::shared_ptr<RenderTexture> picture);

private:
    Task<> ShareAsync(std::string setlistName);

    Wired<TextureImage> _image{this, "_image"};
    Wired<Button> _button{this, "_button"};
    std::shared_ptr<RenderTexture> _texture;
};
