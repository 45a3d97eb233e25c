#include "features/music/shop/MusicShopListCell.h"

#include "features/music/shop/MusicPurchaseBonusButton.h"
#include "features/music/shop/MusicShopModel.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(MusicShopListCell);

void MusicShopListCell::UpdateData(const MusicMaster* const& music)
{
    if (std::exchange(_music, music) != music)
        ShowSong();

    const bool isOwned = Context->MusicIds.contains(music->Id);
    _owned->SetActive(isOwned);
    _selectButton->SetInteractable(Context->IsMe || !isOwned);
    _wished->SetActive(Context->Wishlists.contains(music->Id));
    _wishlist->SetInteractable(Context->IsMe);

    const bool isHeard = Context->PreviewId == music->Id;
    _previewButton->SetActive(!isHeard);
    _previewStopButton->SetActive(isHeard);
    isHeard ? _title->Play() : _title->Stop();
}

void MusicShopListCell::ShowSong()
{
    const StockMaster* medal = StockMaster::Get(MusicCategoryExtensions::GetPurchaseStockId(_music->Category));
    ShowTexture(_music->GetTextureAsync(), _jacket);
    ShowTexture(medal->GetFramelessIconAsync(), _stockImage);
    _stockPrice->SetAmount(medal->ConsumeAmount);
    _title->SetText(_music->Name);
    _unitName->SetText(_music->UnitName());
    _wishlist->SetActive(MusicCategoryExtensions::CanPresent(_music->Category));
    _purchaseBonusButton->SetData(_music);
}
