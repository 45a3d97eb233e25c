#include "ui/items/ConsumeStockElement.h"

#include "master/items/StockMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(ConsumeStockElement, Orvel::Popup::BaseElement);

void ConsumeStockElement::Render(const StockMaster* master, int consumeNum, std::optional<int> overrideCurrentNum)
{
    ShowTexture(master->GetFramelessIconAsync(), _stockItemIcon);
    const int current = overrideCurrentNum ? *overrideCurrentNum : master->GetStockNumOnConsume();
    _currentItemNumText->SetAmount(current);
    _afterItemNumText->SetAmount(current - consumeNum);
}
