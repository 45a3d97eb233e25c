#pragma once

#include "engine/widgets/Button.h"
#include "shared/services/ClubRecords.h"

class ProfileView;

// The controls in another player's club: what a visitor can do there.
class OtherClubView : public Component {
public:
    void Initialize(const Shared::Services::UserClubResponse& data);

private:
    void ShowLikeState(Shared::Services::LikeAvailable state);
    Task<> InvokeSendLikeAsync(std::int64_t userId);

    Wired<Button> _visitButton{this, "_visitButton"};
    Wired<Button> _likeButton{this, "_likeButton"};
    Wired<Node> _likeDoneImage{this, "_likeDoneImage"};
    Wired<Node> _likeLimitImgae{this, "_likeLimitImgae"};
    Wired<Button> _shopButton{this, "_shopButton"};
    Wired<Button> _guestBookButton{this, "_guestBookButton"};
    Wired<Button> _itemListButton{this, "_itemListButton"};
    Wired<ProfileView> _profile{this, "_profile"};
};
