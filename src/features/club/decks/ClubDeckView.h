#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/objects/Club.h"

class InputField;

// One club deck in the list: its picture, its name, whether it is shown on stage, and whether its effects count in
// lives.
class ClubDeckView : public Component {
public:
    void SetData(const Shared::Objects::ClubDeck& deck);

    Ref<Button> SetEffectDeckButton() const { return _setEffectDeckButton; }
    Ref<Button> ShowEffectButton() const { return _showEffectButton; }
    Ref<Button> SetVisualDeckButton() const { return _setVisualDeckButton; }

private:
    Task<> ShowThumbnailAsync(std::string path);

    Wired<TextureImage> _thumbnail{this, "_thumbnail"};
    Wired<Node> _defaultThumbnail{this, "_defaultThumbnail"};
    Wired<InputField> _name{this, "_name"};
    Wired<Button> _setEffectDeckButton{this, "_setEffectDeckButton"};
    Wired<Node> _setEffectDeckButtonCover{this, "_setEffectDeckButtonCover"};
    Wired<Button> _showEffectButton{this, "_showEffectButton"};
    Wired<Button> _setVisualDeckButton{this, "_setVisualDeckButton"};
    Wired<Label> _setVisualDeckButtonText{this, "_setVisualDeckButtonText"};
};
