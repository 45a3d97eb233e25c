#include "features/events/medley/EventMedleyButtons.h"

#include "assets/sound/SoundExtensions.h"
#include "core/Format.h"
#include "features/events/EventTermFilters.h"
#include "features/events/medley/EventMedleySelectPresenter.h"
#include "features/multi/rooms/MultiRoomSelectPresenter.h"
#include "framework/scene/SceneManager.h"
#include "master/events/EventMaster.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(EventMedleyButtons);

Task<> EventMedleyButtons::RenderAsync(const EventMaster* master)
{
    using namespace EventMasterExtensions;
    SetActive(true);
    PointAggregateTermFilter(SoundExtensions::AddSE(_multiMedleyButton->OnClick), master).Subscribe(this, [master] {
        MultiRoomSelectPresenter::Load(LiveType::Medley, master);
    });
    PointAggregateTermFilter(SoundExtensions::AddSE(_soloMedleyButton->OnClick), master).Subscribe(this, [master] {
        SceneManager::LoadSceneAsync<EventMedleySelectPresenter>([master](Ref<EventMedleySelectPresenter> screen) {
            return screen->InitializeAsync(master);
        }).Forget();
    });
    _price->SetText(Format(_price->Text(), master->StockAmountPerUse));
    const StockMaster* stock = StockMaster::Get(master->StockId);
    if (_stockName)
        _stockName->SetText(Format(_stockName->Text(), stock->Name));
    if (_currentNum)
        _currentNum->SetAmount(Player::GetStockNum(stock->Id));

    const auto icon = co_await stock->GetFramelessIconAsync();
    for (const Ref<TextureImage>& image : _stockImages)
        image->SetTexture(icon);
}
