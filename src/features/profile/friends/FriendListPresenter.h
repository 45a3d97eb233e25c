#pragma once

#include "app/header/StandardSceneBase.h"

class FriendListManager;
struct FriendListOpenContext;
class NumberBadge;

// The screen on which friends are looked up, asked, accepted and released.
class FriendListPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<FriendListOpenContext> context);

private:
    void ShowRequestCount();

    Wired<FriendListManager> _manager{this, "_manager"};
    Wired<NumberBadge> _friendRequestBadge{this, "_friendRequestBadge"};
};
