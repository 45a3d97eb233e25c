#include "features/events/stock/EventStockSelectButton.h"

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/events/stock/EventStockSelectPopup.h"
#include "features/events/stock/EventStockSelectSaveData.h"
#include "framework/popup/OpenPopup.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(EventStockSelectButton);

void EventStockSelectButton::Initialize(const StockMaster* stock, int price)
{
    _stock = stock;
    _price = price;
    SetActive(true);
    ShowTexture(stock->GetFramelessIconAsync(), _image);
    OnPress(this, _button, [this] { return ChooseAsync(); });
    UpdateAmount();
}

Task<> EventStockSelectButton::ChooseAsync()
{
    co_await OpenPopupAsync<EventStockSelectPopup>(_stock, _price);
    UpdateAmount();
}

// Updates the price of the next play: the price of a single play, times the multiplier that the player has chosen.
// While the player cannot pay that much, the multiplier is halved. The stored choice does not change.
void EventStockSelectButton::UpdateAmount()
{
    const std::int64_t owned = Player::GetStockNum(_stock->Id);
    int multiplier = std::max(1, EventStockSelectSaveData::Load().Multiplier);
    while (multiplier > 0 && owned < std::int64_t{_price} * multiplier)
        multiplier /= 2;
    _useAmount = _price * multiplier;
    _priceText->SetText("消耗 " + Format(CommonTextType::EventStockNum, std::max(_useAmount, _price)));
    _balloonText->SetText(multiplier > 1 ? Format(CommonTextType::RewardsMultiplied, multiplier)
                                         : GetText(CommonTextType::SetConsumingCountToUpRewards));
}
