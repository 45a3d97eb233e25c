#pragma once

#include "engine/scene/Component.h"
#include "engine/services/ShareSheet.h"

namespace Engine {

class Button;
class Label;
class TextureImage;

// Shows what is to be shared, above the whole game, and offers to copy its text.
class SharePanel : public Component {
public:
    void Show(const SharedContent& content);

protected:
    void UpdateEarly() override;

private:
    Task<> ShowPictureAsync(std::filesystem::path file);

    Wired<Node> _pictureFrame{this, "_pictureFrame"};
    Wired<TextureImage> _picture{this, "_picture"};
    Wired<Label> _text{this, "_text"};
    Wired<Label> _address{this, "_address"};
    Wired<Button> _closeButton{this, "_closeButton"};
    Wired<Button> _copyButton{this, "_copyButton"};
};

} // namespace Engine
