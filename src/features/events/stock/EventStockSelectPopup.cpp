#include "features/events/stock/EventStockSelectPopup.h"

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/events/stock/EventStockSelectCell.h"
#include "features/events/stock/EventStockSelectSaveData.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(EventStockSelectPopup, QZVPopupContentBase);

Task<> EventStockSelectPopup::ShowAsync(const StockMaster* stock, int price)
{
    return AwaitClosingAsync(OpenAsync(stock, price));
}

Task<> EventStockSelectPopup::OpenAsync(const StockMaster* stock, int price)
{
    SetTitle(CommonTextType::ConsumingSetting, stock->Name);
    for (const Ref<TextureImage>& image : _images)
        ShowTexture(stock->GetFramelessIconAsync(), image);

    const int owned = Player::GetStockNum(stock->Id);
    for (int index = 0; index < _cells.Count(); ++index) {
        _cells[index]->Render(price, 1 << index);
        _cells[index]->OnSelect.Add(this, [this, owned, price](int multiplier) {
            EventStockSelectSaveData choice;
            choice.Multiplier = multiplier;
            choice.Save();
            ShowChoice(owned, price);
        });
    }
    ShowChoice(owned, price);

    co_await AddOKButtonAsync();
    co_await ShowAsync();
}

void EventStockSelectPopup::ShowChoice(int owned, int price)
{
    const int multiplier = EventStockSelectSaveData::Load().Multiplier;
    for (const Ref<EventStockSelectCell>& cell : _cells)
        cell->UpdateView(multiplier);
    _beforeNum->SetAmount(owned);
    _afterNum->SetAmount(owned - std::int64_t{price} * multiplier);
}
