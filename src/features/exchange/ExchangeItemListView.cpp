#include "features/exchange/ExchangeItemListView.h"

#include "engine/layout/Theme.h"
#include "features/exchange/ExchangeItemRequiredView.h"
#include "features/exchange/ExchangeItemSubView.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(ExchangeItemView);
REGISTER_COMPONENT(ExchangeItemListView);

void ExchangeItemView::UpdateData(const ExchangeItemModel& model)
{
    _subView->UpdateData(model.Master);
    ShowLimit(model);

    const std::vector<RequiredStock> price = model.Master->GetRequiredStocks();
    for (std::size_t slot = 0; slot < _requiredStocks.size(); ++slot) {
        _requiredStocks[slot]->SetActive(false);
        if (slot < price.size())
            _requiredStocks[slot]->Render(price[slot].StockId, price[slot].Amount);
    }
    _recommendedBadge->SetActive(model.Master->Recommend);

    // A locked offer cannot be exchanged, but its button stays enabled: it tells the player what unlocks the offer.
    const bool isLocked = model.GetConditionCard() != nullptr;
    _cover->SetActive(isLocked);
    _buttonText->SetText(GetText(isLocked ? CommonTextType::UnlockCondition : CommonTextType::Exchange));
    _exchangeButton->SetInteractable(isLocked || model.CanExchange());
}

void ExchangeItemView::ShowLimit(const ExchangeItemModel& model)
{
    const ExchangeItemMaster* master = model.Master;
    const bool isSoldOut = model.IsSoldOut();
    const bool isCounted = !master->Exchange()->IsSecret && (isSoldOut || master->ExchangeCount > 0);
    _remainingNum->GetNode()->Parent()->SetActive(isCounted);
    _remainingNum->SetNumber(std::max(model.RemainingCount(), 0));
    _remainingNum->SetColor(isSoldOut ? Color{1, 0, 0} : Theme::ColorOf("text"));
    _soldOutBadge->SetActive(isSoldOut);

    const std::string reset = DateTimeHelper::GetResetItemDetailString(master->ResetType, master->ResetValue);
    _resetDate->GetNode()->Parent()->SetActive(!reset.empty());
    _resetDate->SetText(reset);
}
