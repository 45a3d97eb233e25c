#pragma once

#include "engine/text/Label.h"
#include "features/profile/friends/FriendButtonBase.h"
#include "features/profile/friends/FriendListContext.h"
#include "features/profile/friends/FriendListModel.h"
#include "framework/list/ListItemViewBase.h"

class ProfileView;

// One row of the friend list: a friend, or a player who has sent or received a friend request.
class FriendListCell : public ListItemViewBase<FriendEntry, FriendListContext> {
public:
    void UpdateData(const FriendEntry& other) override;
    const Stream<FriendButtonBase::Press>& OnPressed() const { return _buttonBase->OnPressed(); }

protected:
    void OnWake() override;

private:
    Wired<ProfileView> _profile{this, "_profile"};
    Wired<Label> _lastLoginAt{this, "_lastLoginAt"};
    Wired<FriendButtonBase> _buttonBase{this, "_buttonBase"};
    Wired<Button> _selectButton{this, "_selectButton"};
    Wired<Label> _selectText{this, "_selectText"};
    Wired<Node> _favoriteImage{this, "_favoriteImage"};
    std::int64_t _userId = 0;
};
