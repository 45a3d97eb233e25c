#include "features/voltage/VoltageRecoveryDiamondSelectPopup.h"

#include "master/items/StockMaster.h"
#include "master/live/VoltageRecoverMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonValueType.h"
#include "ui/items/AskToPay.h"

using CommonValueTypeExtensions::GetValue;

REGISTER_COMPONENT(VoltageRecoveryDiamondSelectPopup, QZVPopupContentBase);

Task<OrderedMap<int, int>> VoltageRecoveryDiamondSelectPopup::ShowAsync(int recoveryCount, bool isMultiLiveNow)
{
    return _answer.WhenClosedAsync(OpenAsync(recoveryCount + 1, isMultiLiveNow));
}

Task<> VoltageRecoveryDiamondSelectPopup::OpenAsync(int thisTime, bool isMultiLiveNow)
{
    SetTitle(CommonTextType::VoltageRecoveryConfirm);
    const VoltageRecoverMaster* offer = VoltageRecoverMaster::GetByCount(thisTime);
    const int current = Player::Data->Voltage.GetCurrentValue();
    const int after = current + offer->VoltageRecoverAmount;
    const int most = GetValue(CommonValueType::VoltageMaxAllowCount);
    _recoveryAmountText->SetNumber(offer->VoltageRecoverAmount);
    _currentVoltageText->SetNumber(current);
    _afterVoltageText->SetNumber(after);
    _mostVoltageText->SetNumber(most);
    ShowPrice(thisTime, offer->DiamondAmount);

    co_await AddCancelButtonAsync();
    const Ref<Button> buy = co_await AddButtonAsync(
        CommonTextType::Recover, [=, this] { return BuyAsync(offer->DiamondAmount, isMultiLiveNow); });
    buy->SetInteractable(after <= most);
    co_await ShowAsync();
}

void VoltageRecoveryDiamondSelectPopup::ShowPrice(int thisTime, int price)
{
    int regularPrice = price;
    int lowestPrice = price;
    std::optional<int> nextPriceFrom;
    for (const VoltageRecoverMaster* row : VoltageRecoverMaster::GetList()) {
        regularPrice = std::max(regularPrice, row->DiamondAmount);
        lowestPrice = std::min(lowestPrice, row->DiamondAmount);
        if (!nextPriceFrom && row->MinRecoveredCount > thisTime)
            nextPriceFrom = row->MinRecoveredCount;
    }

    _priceText->SetAmount(price);
    _regularPriceText->SetAmount(regularPrice);
    _remainingCountText->SetNumber(nextPriceFrom.value_or(thisTime) - thisTime);
    _remainingCount->SetActive(nextPriceFrom && price < regularPrice);
    // If every recovery costs the same, there are no discounts. The popup must then say neither that the discounts are
    // used up, nor when they come back.
    const bool hasDiscounts = lowestPrice < regularPrice;
    _discountResetTimeText->SetActive(hasDiscounts);
    _discountResetTimeText->SetText(
        Format(CommonTextType::ResetEverydayHour, GetValue(CommonValueType::GameLogicHours)));
    for (const Ref<Node>& mark : _discountMark)
        mark->SetActive(price < regularPrice);
    _discountFinishedObj->SetActive(hasDiscounts && price == regularPrice);
}

Task<> VoltageRecoveryDiamondSelectPopup::BuyAsync(int price, bool isMultiLiveNow)
{
    const StockMaster* diamond = StockMaster::Get(StockMaster::FreeDiamondId);
    const std::string question = Format(CommonTextType::ConsumeDiamondsToRecoverVoltageConfirm, price, diamond->Name);
    const auto closeForShop = [this] {
        _answer.Give({});
        return DoneTask(true);
    };
    const auto answer = co_await AskToPayAsync(ConsumeStockPopupModel(question, diamond, price),
                                               {.IsMultiLiveNow = isMultiLiveNow, .MayLeave = closeForShop});
    if (answer.ok)
        _answer.Give({{diamond->Id, price}});
}
