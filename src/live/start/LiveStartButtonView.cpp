#include "live/start/LiveStartButtonView.h"

#include "engine/text/Label.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(LiveStartButtonView);

void LiveStartButtonView::SetNormal(int useCount, int requestUseCount, bool isShortage)
{
    ShowCost(std::to_string(useCount), useCount, isShortage);
    const bool isRehearsal = requestUseCount == 0;
    const bool isEmpty = Player::Data->Voltage.GetCurrentValue() == 0;
    _rehearsalImage->SetActive(isRehearsal);
    _startOnlyImage->SetActive(isEmpty && !isRehearsal);
    _cost->SetActive(!isEmpty && !isRehearsal);
}

void LiveStartButtonView::SetBattle(int useCount, bool isShortage)
{
    ShowCost(fmt::format("+{}", useCount), useCount + 1, isShortage);
}

void LiveStartButtonView::SetStockOnly()
{
    _startOnlyImage->SetActive(true);
    _cost->SetActive(false);
}

void LiveStartButtonView::ShowCost(const std::string& cost, int rewardMultiple, bool isShortage)
{
    _voltageCountText->SetActive(!isShortage);
    _voltageShortageCountText->SetActive(isShortage);
    _voltageCountText->SetText(cost);
    _voltageShortageCountText->SetText(cost);
    _voltageMultiplierText->SetText(Format(CommonTextType::RewardsX, Format(CommonTextType::XTimes, rewardMultiple)));
}
