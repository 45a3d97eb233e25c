#include "features/music/shop/MusicShopSendGiftPopup.h"

#include "features/profile/ProfileView.h"

REGISTER_COMPONENT(MusicShopSendGiftPopup, QZVPopupContentBase);

Task<> MusicShopSendGiftPopup::ShowAsync(std::shared_ptr<Shared::Objects::UserProfile> sender,
                                         std::shared_ptr<Shared::Objects::UserProfile> receiver)
{
    SetTitle(CommonTextType::SendingGift);
    _senderProfileView->SetData(*sender);
    _receiverProfileView->SetData(*receiver);
    return ShowAsync();
}
