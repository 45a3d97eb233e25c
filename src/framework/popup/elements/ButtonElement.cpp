#include "framework/popup/elements/ButtonElement.h"

#include "engine/graphics/Image.h"
#include "framework/ui/TextBase.h"

REGISTER_COMPONENT(Orvel::Popup::ButtonElement, Orvel::Popup::BaseElement);

namespace Orvel::Popup {

ButtonElement::Builder::Builder(std::optional<std::string> text, Action onClick, bool isHide)
{
    _onLoad = [this, text = std::move(text), onClick = std::move(onClick), isHide] {
        if (text)
            Element->SetText(*text);
        Element->GetButton()->OnClick.Add(Element.Get(), [popup = _popup, onClick, isHide] {
            if (onClick)
                onClick(popup);
            if (isHide && popup)
                popup->HideAsync().Forget();
        });
    };
}

Task<> ButtonElement::Builder::BuildAsync(Ref<PopupContentBase> popup)
{
    _popup = popup;
    return TakeAsync(popup->AddBottomButtonAsync());
}

void ButtonElement::SetText(std::string_view text)
{
    _text->SetText(text);
}

void ButtonElement::SetSprite(int index)
{
    _image->SetPicture(_sprites->at(index));
    _image->SetActive(true);
}

} // namespace Orvel::Popup
