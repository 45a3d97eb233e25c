#include "ui/items/StockNumElement.h"

#include "master/items/StockMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(StockNumElement, Orvel::Popup::BaseElement);

Ref<StockNumElement> StockNumElement::Render(const StockMaster* master, std::string_view prefix, int num)
{
    ShowTexture(master->GetFramelessIconAsync(), _itemIcon);
    _itemNameText->SetText(Format(CommonTextType::PrefixedStockNum, prefix, master->Name));
    _itemNumText->SetAmount(num);
    return this;
}
