#include "features/exchange/ExchangeCountPopupBase.h"

#include "features/exchange/ExchangeItemSubView.h"
#include "master/items/ExchangeMaster.h"
#include "master/items/StockMaster.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/ConsumeStockElement.h"

void ExchangeCountPopupBase::ShowOffer(const ExchangeItemMaster* master, CommonTextType message)
{
    const bool isVote = master->Exchange()->IsPollingPlace;
    _candidate->SetActive(isVote);
    if (isVote)
        ShowTexture(master->GetPollingPlaceCandidateImage(), _candidate);
    _subView->UpdateData(master);
    _message->SetText(Format(message, _subView->Name()));
}

// Shows the price of `count` exchanges. `count` must not be higher than the player can pay for. So the total fits in an
// int.
void ExchangeCountPopupBase::ShowPrice(const ExchangeItemMaster* master, int count)
{
    const std::vector<RequiredStock> price = master->GetRequiredStocks();
    for (std::size_t row = 0; row < _requiredStocks.size(); ++row) {
        _requiredStocks[row]->SetActive(row < price.size());
        if (row < price.size())
            _requiredStocks[row]->Render(StockMaster::Get(price[row].StockId), price[row].Amount * count);
    }
}
