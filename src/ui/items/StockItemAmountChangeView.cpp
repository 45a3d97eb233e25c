#include "ui/items/StockItemAmountChangeView.h"

#include "master/items/StockMaster.h"
#include "ui/ColorPreset.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(StockItemAmountChangeView);

void StockItemAmountChangeView::Render(const StockMaster* master, int beforeValue, int afterValue)
{
    ShowTexture(master->GetFramelessIconAsync(), _stockItemIcon);
    _before->SetNumber(beforeValue);
    _after->SetNumber(afterValue);
    _after->SetColor(afterValue == master->MaxAmount ? ColorPreset::MaxAmount : Color{1, 1, 1, 1});
}
