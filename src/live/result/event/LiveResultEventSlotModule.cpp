#include "live/result/event/LiveResultEventSlotModule.h"

#include "features/events/slot/SlotCommonView.h"
#include "framework/input/InputBlockController.h"
#include "live/result/LiveResultData.h"
#include "live/result/event/Pulse.h"
#include "live/start/LiveStartInfo.h"
#include "master/events/EventMaster.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/logic/EventBonus.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/RichTextExtensions.h"

using Shared::Logic::CardBonusPercentOf;
using Shared::Logic::PercentOf;

REGISTER_COMPONENT(LiveResultEventSlotModule, FadeModuleBase);

Task<> LiveResultEventSlotModule::InitializeAsync(const EventMaster* master,
                                                  std::shared_ptr<Shared::Services::EventSlotData> eventSlotData,
                                                  std::shared_ptr<const LiveResultData> resultData, float duration)
{
    const bool isLent = resultData->LiveStartInfo->Kind->IsLent();
    const int boost = std::max(resultData->LiveResult.BoostMultiplier, 1);
    _duration = duration;
    _cardBonus = isLent ? 0 : CardBonusPercentOf(master->Id, resultData->LiveResult.Cards);
    _earned = eventSlotData->ResultGetMedalBaseAmount;
    _withBonus = _earned + PercentOf(_earned, _cardBonus);
    _withBoost = _withBonus * boost;
    _formerTotal = Player::GetStockNum(master->StockId) - _withBoost;

    _slotCommonView->Initialize(master, std::move(eventSlotData));
    const StockMaster* medal = StockMaster::Get(master->StockId);
    ShowTexture(medal->GetFramelessIconAsync(), _stockIcon);
    _stockName->SetText(medal->Name);
    _totalStockPointText->SetAmount(_formerTotal);
    _bonusView->SetActive(!isLent);
    _boostText->SetActive(boost > 1);
    _boostText->SetText(Format(CommonTextType::XTimesWithExclamation, boost));
    return {};
}

Task<> LiveResultEventSlotModule::FinishOpenAsync()
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await CountAsync(0, _earned);
    if (_cardBonus >= 1) {
        co_await Delay(_duration);
        co_await WhenAll(
            RichTextExtensions::PlayRaiseDurationTimeAsync(_bonusStockPointText, _cardBonus, 0, _duration, 1, "+ "),
            CountAsync(_earned, _withBonus));
    }
    if (_withBoost > _withBonus) {
        co_await Delay(_duration);
        co_await WhenAll(PulseAsync(*this, {_boostText->GetRect()}, _duration), CountAsync(_withBonus, _withBoost));
    }
}

Task<> LiveResultEventSlotModule::CountAsync(int from, int to)
{
    return WhenAll(RichTextExtensions::PlayRaiseDurationTimeAsync(_getStockPointText, to, from, _duration, 1, "+ "),
                   RichTextExtensions::PlayRaiseAmountAsync(_totalStockPointText, _formerTotal + to,
                                                            _formerTotal + from, _duration));
}
