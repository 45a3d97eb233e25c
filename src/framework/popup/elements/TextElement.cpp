#include "framework/popup/elements/TextElement.h"

REGISTER_COMPONENT(Orvel::Popup::TextElement, Orvel::Popup::BaseElement);

namespace Orvel::Popup {

TextElement::Builder::Builder(std::string text)
{
    _onLoad = [this, text = std::move(text)] { Element->Text()->SetText(text); };
}

} // namespace Orvel::Popup
