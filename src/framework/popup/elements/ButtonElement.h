#pragma once

#include "engine/graphics/Picture.h"
#include "engine/widgets/Button.h"
#include "framework/popup/elements/BaseElement.h"
#include "framework/popup/elements/ElementBuilder.h"

#include <optional>

namespace Engine {
class Image;
}

namespace Orvel::UI {
class TextBase;
}

namespace Orvel::Popup {

// A button in the row at the bottom of a popup. This class has the plain style; derived classes have other styles.
class ButtonElement : public BaseElement {
public:
    class Builder : public ElementBuilderBase<ButtonElement> {
    public:
        using Action = std::function<void(Ref<PopupContentBase>)>;

        // Without a text, the button keeps the one in its layout. With `isHide`, a click first calls `onClick` and then
        // hides the popup.
        Builder(std::optional<std::string> text, Action onClick, bool isHide);

        Task<> BuildAsync(Ref<PopupContentBase> popup) override;

    private:
        Ref<PopupContentBase> _popup;
    };

    void SetText(std::string_view text);
    Ref<Button> GetButton() const { return _button; }
    // Shows a picture next to the text: 0 is the coin, 1 the diamond, 2 stamina. The layout lists these pictures in
    // `_sprites`.
    void SetSprite(int index);

private:
    Wired<UI::TextBase> _text{this, "_text"};
    Wired<Button> _button{this, "_button"};
    Wired<Image> _image{this, "_image", Optional};
    Setting<std::vector<std::shared_ptr<Picture>>> _sprites{this, "_sprites"};
};

} // namespace Orvel::Popup
