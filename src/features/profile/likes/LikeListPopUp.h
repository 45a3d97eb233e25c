#pragma once

#include "features/profile/likes/LikeListCell.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class NotFoundMessage;
class Tab;

class LikeListView
    : public SelectableVerticalGridListManager<LikeListCell, Shared::Services::Like, std::function<void()>> {};

// The players who have liked the player's club, and those whose clubs the player has liked.
class LikeListPopUp : public QZVPopupContentBase {
public:
    // Completes when the popup is open and its list is filled.
    Task<> ShowAsync() override;

private:
    Wired<LikeListView> _view{this, "_view"};
    Wired<Tab> _tab{this, "_tab"};
    Wired<Label> _totalReceivedLikes{this, "_totalReceivedLikes"};
    Wired<Label> _likeTakeCount{this, "_likeTakeCount"};
    Wired<NotFoundMessage> _emptyMessageText{this, "_emptyMessageText"};
};
