#include "features/music/shop/MusicShopGiftConfirmPopup.h"

#include "assets/sound/SoundPlayer.h"
#include "features/profile/ProfileView.h"
#include "features/stamps/StampSelectModule.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "shared/helpers/StringExtensions.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/ConsumeStockElement.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(MusicShopGiftConfirmPopup, QZVPopupContentBase);

Task<> MusicShopGiftConfirmPopup::OpenAsync(const MusicMaster* music, const StockMaster* medal, Profile receiver)
{
    using enum CommonTextType;
    SetTitle(GiftPurchaseConfirm);
    _confirmText1->SetText(Format(ConsumeItemsToPresentMusicConfirm1, medal->Name));
    _musicNameText->SetText(music->Name);
    _confirmText2->SetText(
        Format(ConsumeItemsToPresentMusicConfirm2, Orvel::Extensions::UnableRichText(receiver->Nickname)));
    ShowTexture(music->GetTextureAsync(), _musicJacket);
    _profileView->SetData(*receiver);
    _profileView->OnLoadUserProfileClick().Add(this, [this] { HideAsync().Forget(); });
    _consumeElement->Render(medal, medal->ConsumeAmount);

    const auto picker = co_await StampSelectModule::LoadOverAsync(this);
    picker->OnSelected().Subscribe(this, [this](const StampMaster* stamp) { TakeStamp(stamp); });

    co_await AddCloseButtonAsync(No);
    co_await AddButtonAsync(Yes, [this] { _answer.Give(_stampId); });
    co_await ShowAsync();
    _musicNameText->Play();
}

void MusicShopGiftConfirmPopup::TakeStamp(const StampMaster* stamp)
{
    _stampId = stamp->Id;
    SoundPlayer::PlayStamp(stamp);
    _stampDefaultImage->SetActive(false);
    _stampImage->SetActive(true);
    ShowTexture(stamp->GetTextureAsync(), _stampImage);
}
