#include "features/items/StockListView.h"

#include "master/items/StockMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(StockListCell);
REGISTER_COMPONENT(StockListView);

void StockListCell::UpdateData(const StockMaster* const& stock)
{
    _stockIcon->SetIconAsync(stock->Id).Forget();
    _stockIcon->SetNumText(Player::GetStockNum(stock->Id));
    _name->SetText(stock->Name);
}
