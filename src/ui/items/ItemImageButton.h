#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/popup/elements/BaseElement.h"

struct StockMaster;

// A wide button in a popup, with icons of the items that its action needs. While the button is disabled, it shows the
// reason.
class ItemImageButton : public Orvel::Popup::BaseElement {
public:
    Ref<Button> GetButton() const { return _button; }

    void AddImage(const StockMaster* stock);
    void SetText(std::string_view text) { _text->SetText(text); }
    void SetDisableText(std::string_view text) { _disableText->SetText(text); }
    void SetInteractable(bool isInteractable);

private:
    Wired<Node> _imagesParent{this, "_imagesParent"};
    Wired<TextureImage> _imageBase{this, "_imageBase"};
    Wired<Label> _text{this, "_text"};
    Wired<Button> _button{this, "_button"};
    Wired<Label> _disableText{this, "_disableText"};
};
