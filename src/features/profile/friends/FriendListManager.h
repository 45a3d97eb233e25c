#pragma once

#include "features/profile/friends/FriendListCell.h"
#include "framework/list/VerticalGridListManager.h"
#include "ui/scrolling/ScrollPositionMemory.h"

class NotFoundMessage;
class SortFilterButtonView;
class Tab;

// The way back to the friend list holds the same one, and so finds the tab that was left, where it stood.
struct FriendListOpenContext {
    FriendFilterType FilterType = FriendFilterType::Friend;
    float ScrollPosition = 0;
};

// Friends, sent requests and received ones, under a tab each, with a sort bar and the search by id.
class FriendListManager : public Orvel::List::VerticalGridListManager<FriendListCell, FriendEntry, FriendListContext> {
public:
    // Without `sceneContext` it opens on the friends.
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
    float _firstPosition = 0; // of the tab that is shown first
};
