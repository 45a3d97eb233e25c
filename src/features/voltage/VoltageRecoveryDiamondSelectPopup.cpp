#include "features/voltage/VoltageRecoveryDiamondSelectPopup.h"

#include "app/links/CustomHrefCommand.h"
#include "assets/sound/SoundExtensions.h"
#include "framework/popup/PopupAnswer.h"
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
    return HideWhenAnsweredAsync(this, AskAsync(recoveryCount + 1, isMultiLiveNow));
}

Task<OrderedMap<int, int>> VoltageRecoveryDiamondSelectPopup::AskAsync(int thisTime, bool isMultiLiveNow)
{
    SetTitle(CommonTextType::VoltageRecoveryConfirm);
    const VoltageRecoverMaster* offer = VoltageRecoverMaster::GetByCount(thisTime);
    const int current = Player::Data->Voltage.GetCurrentValue();
    const int after = current + offer->VoltageRecoverAmount;
    _recoveryAmountText->SetNumber(offer->VoltageRecoverAmount);
    _currentVoltageText->SetNumber(current);
    _afterVoltageText->SetNumber(after);
    ShowPrice(thisTime, offer->DiamondAmount);

    (co_await AddCancelButtonAsync())->GetButton()->OnClick.Add(this, [this] { _decision.Complete({}); });
    const auto buy = co_await AddBottomButtonAsync(true);
    buy->SetText(GetText(CommonTextType::Recover));
    buy->GetButton()->SetInteractable(after <= GetValue(CommonValueType::VoltageMaxAllowCount));
    SoundExtensions::AddSE(buy->GetButton()->OnClick).Add(this, [this, offer, isMultiLiveNow] {
        BuyAsync(offer->DiamondAmount, isMultiLiveNow).Forget();
    });
    co_await ShowAsync();
    co_return co_await _decision.Get();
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
    _remainingCountText->SetText(nextPriceFrom ? std::to_string(*nextPriceFrom - thisTime) : "∞");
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
            _decision.Complete({});
            CustomHrefCommand::Execute("scene:DiamondShop");
        }
        co_return;
    }

    const std::string question = Format(CommonTextType::ConsumeDiamondsToRecoverVoltageConfirm, price, diamond->Name);
    const auto confirmation = co_await Orvel::Popup::PopupCreator::CreateAsync<ConsumeStockPopup>();
    if ((co_await confirmation->ShowAsync(ConsumeStockPopupModel(question, diamond, price))).ok)
        _decision.Complete({{diamond->Id, price}});
}
