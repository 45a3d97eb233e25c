#include "ui/items/ConsumeStockElement.h"

#include "master/items/StockMaster.h"
#include "ui/NumberExtensions.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(ConsumeStockElement, Orvel::Popup::BaseElement);

void ConsumeStockElement::Render(const StockMaster* master, int consumeNum, std::optional<int> overrideCurrentNum)
{
    ShowTexture(master->GetFramelessIconAsync(), _stockItemIcon);
    const int current = overrideCurrentNum ? *overrideCurrentNum : master->GetStockNumOnConsume();
    _currentItemNumText->SetText(NumberExtensions::ToCommaString(current));
    _afterItemNumText->SetText(NumberExtensions::ToCommaString(current - consumeNum));
}
