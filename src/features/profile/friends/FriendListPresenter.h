#pragma once

#include "app/header/StandardSceneBase.h"

class FriendListManager;
struct FriendListOpenContext;
class NumberBadge;

// The screen with the player's friends and friend requests, on which the player can also search for others.
class FriendListPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<FriendListOpenContext> context);

private:
    void ShowRequestCount();

    Wired<FriendListManager> _manager{this, "_manager"};
    Wired<NumberBadge> _friendRequestBadge{this, "_friendRequestBadge"};
};
