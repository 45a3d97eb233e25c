#include "live/result/exp/LiveResultBoostViews.h"

#include "live/result/LiveResultData.h"
#include "master/events/EventMaster.h"
#include "master/items/StockMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(LiveResultRewardEventBoostView);
REGISTER_COMPONENT(LiveResultRewardVoltageBoostView);
REGISTER_COMPONENT(LiveResultBoostRewardCutIn);

void LiveResultRewardEventBoostView::SetData(const LiveResultData& data)
{
    const int boost = data.LiveResult.BoostMultiplier;
    const EventMaster* event = boost > 1 ? data.StockUseMaster : nullptr;
    SetActive(event != nullptr);
    if (!event)
        return;
    const StockMaster* stock = StockMaster::Get(event->StockId);
    _multiplier->SetText(Format(CommonTextType::XTimesWithExclamation, boost));
    _text->SetText(Format(CommonTextType::EventStockUseNum, stock->Name, boost * event->StockAmountPerUse));
    ShowTexture(stock->GetFramelessIconAsync(), _icon);
}

void LiveResultRewardVoltageBoostView::SetData(const LiveResultData& data)
{
    const int boost = data.LiveResult.BoostMultiplier;
    SetActive(boost > 1 && !data.StockUseMaster);
    _count->SetNumber(boost);
    _multiplier->SetText(Format(CommonTextType::XTimesWithExclamation, boost));
}

Task<> LiveResultBoostRewardCutIn::ShowAsync(int boostMultiplier)
{
    if (boostMultiplier < 2)
        co_return;
    _voltageCountText->SetNumber(boostMultiplier);
    _boostMultiplierText->SetNumber(boostMultiplier);
    co_await _boostAnimation->PlayToEnd();
    SetActive(false);
}
