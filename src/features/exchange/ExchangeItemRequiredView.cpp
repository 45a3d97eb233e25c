#include "features/exchange/ExchangeItemRequiredView.h"

#include "master/items/StockMaster.h"
#include "ui/ColorPreset.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(ExchangeItemRequiredView);

void ExchangeItemRequiredView::Render(int stockId, int amount)
{
    const StockMaster* stock = StockMaster::Get(stockId);
    ShowTexture(stock->GetFramelessIconAsync(), _stockIcon, LoadingLook::Transparent);
    if (_objPaid)
        _objPaid->SetActive(stockId == StockMaster::PaidDiamondId);
    _text->SetNumber(amount);
    _text->SetColor(stock->GetStockNumOnConsume() < amount ? ColorPreset::Shortage : Color{1, 1, 1});
    SetActive(true);
}
