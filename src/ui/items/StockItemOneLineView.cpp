#include "ui/items/StockItemOneLineView.h"

#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(StockItemOneLineViewCell);
REGISTER_COMPONENT(StockItemOneLineView);

void StockItemOneLineViewCell::Render(int stockId, bool showAmount)
{
    const StockMaster* stock = StockMaster::Get(stockId);
    ShowTexture(stock->GetFramelessIconAsync(), _icon);
    _amount->SetActive(showAmount);
    if (!showAmount)
        return;

    const int amount = stock->GetStockNumOnConsume();
    if (stockId == StockMaster::FreeDiamondId && _showDetail)
        _amount->SetText(Format(CommonTextType::DiamondAmountDetail, amount, Player::GetFreeDiamondNum(),
                                Player::GetPaidDiamondNum()));
    else
        _amount->SetNumber(amount);
}

void StockItemOneLineView::Render(const std::vector<int>& stockIds, bool showAmount)
{
    Clear();
    for (const int id : stockIds) {
        const Ref<StockItemOneLineViewCell> cell = GetCell();
        cell->Render(id, showAmount);
        cell->SetActive(true);
    }
}
