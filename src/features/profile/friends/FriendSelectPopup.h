#pragma once

#include "features/profile/friends/FriendListContext.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class FriendListManager;

// Lets the player choose one of their friends, or anybody whose id they know.
class FriendSelectPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    using ButtonOf = decltype(FriendListContext::UpdateSelectButton);

    // Returns the id of the chosen user, or 0 when the player has chosen nobody. `targetMusicId` and `buttonOf` are
    // explained in FriendListContext.
    Task<std::int64_t> ShowAsync(std::string title, int targetMusicId, ButtonOf buttonOf)
    {
        return _answer.WhenClosedAsync(OpenAsync(std::move(title), targetMusicId, std::move(buttonOf)));
    }

private:
    Task<> OpenAsync(std::string title, int targetMusicId, ButtonOf buttonOf);

    Wired<FriendListManager> _manager{this, "_manager"};
    PopupAnswer<std::int64_t> _answer{this};
};
