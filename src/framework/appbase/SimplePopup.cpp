#include "framework/appbase/SimplePopup.h"

#include "framework/popup/elements/TextElement.h"

REGISTER_COMPONENT(SimplePopup, QZVPopupContentBase);

Task<> SimplePopup::AddTextAsync(PopupText message)
{
    const auto element = co_await AddComponentAsync<Orvel::Popup::TextElement>();
    element->Text()->SetText(message.text);
}
