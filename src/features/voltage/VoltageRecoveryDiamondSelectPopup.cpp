#include "features/voltage/VoltageRecoveryDiamondSelectPopup.h"

#include "app/links/CustomHrefCommand.h"
#include "framework/popup/OpenPopup.h"
#include "master/items/StockMaster.h"
#include "master/live/VoltageRecoverMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonValueType.h"
#include "ui/items/ConsumeStockPopup.h"
#include "ui/items/ShortageStockPopup.h"

using CommonValueTypeExtensions::GetValue;

REGISTER_COMPONENT(VoltageRecoveryDiamondSelectPopup, QZVPopupContentBase);

Task<OrderedMap<int, int>> VoltageRecoveryDiamondSelectPopup::ShowAsync(int recoveryCount, bool isMultiLiveNow)
{
    return _answer.AfterAsync(OpenAsync(recoveryCount + 1, isMultiLiveNow));
}

Task<> VoltageRecoveryDiamondSelectPopup::OpenAsync(int thisTime, bool isMultiLiveNow)
{
    SetTitle(CommonTextType::VoltageRecoveryConfirm);
    const VoltageRecoverMaster* offer = VoltageRecoverMaster::GetByCount(thisTime);
    const int current = Player::Data->Voltage.GetCurrentValue();
    const int after = current + offer->VoltageRecoverAmount;
    _recoveryAmountText->SetNumber(offer->VoltageRecoverAmount);
    _currentVoltageText->SetNumber(current);
    _afterVoltageText->SetNumber(after);
    ShowPrice(thisTime, offer->DiamondAmount);

    co_await AddCancelButtonAsync();
    const Ref<Button> buy = co_await AddButtonAsync(
        CommonTextType::Recover, [=, this] { return BuyAsync(offer->DiamondAmount, isMultiLiveNow); });
    buy->SetInteractable(after <= GetValue(CommonValueType::VoltageMaxAllowCount));
    co_await ShowAsync();
}

void VoltageRecoveryDiamondSelectPopup::ShowPrice(int thisTime, int price)
{
    int regularPrice = price;
    std::optional<int> nextPriceFrom;
    for (const VoltageRecoverMaster* row : VoltageRecoverMaster::GetList()) {
        regularPrice = std::max(regularPrice, row->DiamondAmount);
        if (!nextPriceFrom && row->MinRecoveredCount > thisTime)
            nextPriceFrom = row->MinRecoveredCount;
    }

    _priceText->SetNumber(price);
    _regularPriceText->SetNumber(regularPrice);
    _remainingCountText->SetNumber(nextPriceFrom.value_or(thisTime) - thisTime);
    _remainingCount->SetActive(nextPriceFrom && price < regularPrice);
    _discountResetTimeText->SetText(
        Format(CommonTextType::ResetEverydayHour, GetValue(CommonValueType::GameLogicHours)));
    for (const Ref<Node>& mark : _discountMark)
        mark->SetActive(price < regularPrice);
    _discountFinishedObj->SetActive(price == regularPrice);
}

Task<> VoltageRecoveryDiamondSelectPopup::BuyAsync(int price, bool isMultiLiveNow)
{
    const StockMaster* diamond = StockMaster::Get(StockMaster::FreeDiamondId);
    if (Player::GetDiamondNum() < price) {
        if (co_await ShortageStockPopup::ShowAsync(diamond, price, isMultiLiveNow)) {
            _answer.Give({});
            CustomHrefCommand::Execute("scene:DiamondShop");
        }
        co_return;
    }

    const std::string question = Format(CommonTextType::ConsumeDiamondsToRecoverVoltageConfirm, price, diamond->Name);
    if ((co_await OpenPopupAsync<ConsumeStockPopup>(ConsumeStockPopupModel(question, diamond, price))).ok)
        _answer.Give({{diamond->Id, price}});
}
