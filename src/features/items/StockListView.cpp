#include "features/items/StockListView.h"

#include "master/items/StockMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(StockListCell);
REGISTER_COMPONENT(StockListView);

void StockListCell::UpdateData(const StockMaster* const& stock)
{
    _stockIcon->SetIconAsync(stock->Id).Forget();
    // The amount can change while the list is open, because the player can use some items from the header.
    _amount.End();
    _amount = Watch(this, [id = stock->Id] { return Player::GetStockNum(id); }).Subscribe(this, [this](int amount) {
        _stockIcon->SetNumText(amount);
    });
    _name->SetText(stock->Name);
}
