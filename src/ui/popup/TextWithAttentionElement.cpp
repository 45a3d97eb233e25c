#include "ui/popup/TextWithAttentionElement.h"

REGISTER_COMPONENT(TextWithAttentionElement, Orvel::Popup::BaseElement);

void TextWithAttentionElement::Render(std::string_view text, std::string_view attention)
{
    _text->SetText(text);
    _attention->SetText(attention);
    _attention->SetActive(!attention.empty());
}
