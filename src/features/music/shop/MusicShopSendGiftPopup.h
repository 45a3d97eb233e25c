#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/UserProfile.h"

class ProfileView;

// Stands while a gift is on its way. It has no buttons: its opener hides it.
class MusicShopSendGiftPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(std::shared_ptr<Shared::Objects::UserProfile> sender,
                     std::shared_ptr<Shared::Objects::UserProfile> receiver);

private:
    Wired<ProfileView> _senderProfileView{this, "_senderProfileView"};
    Wired<ProfileView> _receiverProfileView{this, "_receiverProfileView"};
};
