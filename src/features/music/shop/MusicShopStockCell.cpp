#include "features/music/shop/MusicShopStockCell.h"

#include "framework/ui/OnPress.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/screen/FlyOut.h"

REGISTER_COMPONENT(MusicShopStockCell);

void MusicShopStockCell::UpdateCell(MusicCategory category)
{
    using namespace MusicCategoryExtensions;
    const int forGifts = CanPresent(category) ? Player::GetStockNum(GetPresentStockId(category)) : 0;
    const int forOneself = Player::GetStockNum(GetPurchaseStockId(category));
    _stockAmount->SetAmount(forGifts + forOneself);
    _stockAmountGiftOK->SetAmount(forGifts);
    _stockAmountGiftNG->SetAmount(forOneself);
    if (std::exchange(_currentCategory, category) == category)
        return;

    const StockMaster* medal =
        StockMaster::Get(CanPresent(category) ? GetPresentStockId(category) : GetPurchaseStockId(category));
    ShowTexture(medal->GetFramelessIconAsync(), _stockImage);
    _stockName->SetText(medal->Name);
    _stockDetailButton->SetActive(CanPresent(category));
    _stockDetailPanel->SetActive(false);
}

void MusicShopStockCell::OnWake()
{
    OnPress(this, _stockDetailButton, [this] { FlyOut::Toggle(_stockDetailPanel); });
}
