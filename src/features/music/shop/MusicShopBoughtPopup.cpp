#include "features/music/shop/MusicShopBoughtPopup.h"

#include "master/music/MusicMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MusicShopBoughtPopup, QZVPopupContentBase);

Task<> MusicShopBoughtPopup::ShowAsync(const MusicMaster* music)
{
    SetTitle(CommonTextType::PurchaseComplete);
    ShowTexture(music->GetTextureAsync(), _musicJacket);
    _infoText->SetText(GetText(CommonTextType::Purchased));
    _musicTitleText->SetText(music->Name);
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
