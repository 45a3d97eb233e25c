#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "shared/objects/UserProfile.h"

class MusicPresentInfoCell;
class MusicPurchaseBonusButton;
class PresentStampView;
class ProfileView;

// Tells the player about one song that they have been given.
class MusicPresentInfoPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    using Profile = std::shared_ptr<Shared::Objects::UserProfile>;

    // Completes when the popup has closed. The task is cancelled if the player goes to the sender's profile instead.
    // `sender` is null for a song that no player has sent. The title then names the song's band, if it has one.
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
