#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "shared/objects/UserProfile.h"

class MusicPresentInfoCell;
class MusicPurchaseBonusButton;
class PresentStampView;
class ProfileView;

// Tells of one song that the player has been given.
class MusicPresentInfoPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    using Profile = std::shared_ptr<Shared::Objects::UserProfile>;

    // Done when it has closed; cancelled when the player has left for the sender's profile. Without a sender the song
    // comes from those who made it.
    Task<> ShowAsync(int musicId, Profile sender, int stampId);

private:
    Task<> OpenAsync(int musicId, Profile sender, int stampId);

    Wired<MusicPresentInfoCell> _song{this, "_song"};
    Wired<MusicPurchaseBonusButton> _purchaseBonusButton{this, "_purchaseBonusButton"};
    Wired<Node> _user{this, "_user"};
    Wired<ProfileView> _profileView{this, "_profileView"};
    Wired<PresentStampView> _stamp{this, "_stamp"};
    PopupAnswer<bool> _leavesForProfile{this};
};
