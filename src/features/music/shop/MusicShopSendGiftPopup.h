#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/UserProfile.h"

class ProfileView;

// Shown while a gift is being sent. It has no buttons, so the code that opens it must also hide it.
class MusicShopSendGiftPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened.
    Task<> ShowAsync(std::shared_ptr<Shared::Objects::UserProfile> sender,
                     std::shared_ptr<Shared::Objects::UserProfile> receiver);

private:
    Wired<ProfileView> _senderProfileView{this, "_senderProfileView"};
    Wired<ProfileView> _receiverProfileView{this, "_receiverProfileView"};
};
