#include "framework/appbase/SimplePopup.h"

#include "engine/canvas/Rect.h"
#include "framework/popup/elements/SmallElements.h"
#include "framework/popup/elements/TextElement.h"

REGISTER_COMPONENT(SimplePopup, QZVPopupContentBase);

namespace {
// In canvas units, about twelve lines. A taller text would cover the buttons.
constexpr float TallestPlainText = 640;
} // namespace

Task<> SimplePopup::AddTextAsync(PopupText message)
{
    const auto element = co_await AddComponentAsync<Orvel::Popup::TextElement>();
    element->Text()->SetText(message.text);
    if (element->GetRect()->Height() > TallestPlainText) {
        const auto scroll = co_await AddComponentAsync<Orvel::Popup::ScrollElement>();
        element->GetNode()->SetParent(scroll->GetScrollLayout()->GetNode());
    }
}
