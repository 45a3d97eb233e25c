#include "ui/popup/BottomButtonElements.h"

#include "engine/text/Label.h"

REGISTER_COMPONENT(PrimaryButtonElement, Orvel::Popup::ButtonElement);
REGISTER_COMPONENT(DangerButtonElement, Orvel::Popup::ButtonElement);
REGISTER_COMPONENT(LivePassButtonElement, Orvel::Popup::ButtonElement);
REGISTER_COMPONENT(BuyButtonElement, Orvel::Popup::ButtonElement);

void BuyButtonElement::SetStockCount(int count)
{
    _stockCountText->SetAmount(count);
}
