#pragma once

#include "features/profile/friends/FriendListCell.h"
#include "framework/list/VerticalGridListManager.h"
#include "ui/scrolling/ScrollPositionMemory.h"

class NotFoundMessage;
class SortFilterButtonView;
class Tab;

// The selected tab of the friend list and its scroll position. The screen stores them here, and restores them when the
// player comes back.
struct FriendListOpenContext {
    FriendFilterType FilterType = FriendFilterType::Friend;
    float ScrollPosition = 0;
};

// The friend list. It has a tab each for friends, sent requests and received requests, and buttons to sort them and to
// search for a player's id.
class FriendListManager : public Orvel::List::VerticalGridListManager<FriendListCell, FriendEntry, FriendListContext> {
public:
    // `sceneContext` may be null. The list then opens on the tab with the friends.
    Task<> InitializeAsync(FriendListContext context, std::shared_ptr<FriendListOpenContext> sceneContext);
    int PendingFriends() const { return _model->PendingCount(); }

private:
    void CreateTabs(std::shared_ptr<FriendListOpenContext> sceneContext);
    void Show(const SortFilterSetting& setting);
    Task<> ExecuteAsync(FriendButtonBase::Press press);

    Wired<Tab> _tab{this, "_tab"};
    Wired<SortFilterButtonView> _sortFilterButtonView{this, "_sortFilterButtonView"};
    Wired<Button> _idSearchButton{this, "_idSearchButton"};
    Wired<Label> _friendCountText{this, "_friendCountText"};
    Wired<NotFoundMessage> _emptyMessageText{this, "_emptyMessageText"};
    std::shared_ptr<FriendListModel> _model;
    std::optional<ScrollPositionMemory> _scrollPositions;
    int _shownTab = -1;
    float _firstPosition = 0; // the scroll position of the tab that is shown first
};
