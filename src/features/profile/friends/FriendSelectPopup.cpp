#include "features/profile/friends/FriendSelectPopup.h"

#include "features/profile/friends/FriendListManager.h"
#include "framework/popup/PopupRoot.h"

REGISTER_COMPONENT(FriendSelectPopup, QZVPopupContentBase);

Task<> FriendSelectPopup::OpenAsync(std::string title, int targetMusicId, ButtonOf buttonOf)
{
    SetTitle(title);
    // The search for an id may find a player after this popup has closed. That player is then ignored.
    const auto choose = [self = Ref<FriendSelectPopup>(this)](std::int64_t userId) {
        if (self)
            self->_answer.Give(userId);
        return Task<>();
    };
    const FriendListContext purpose{choose, buttonOf, PopupRoot::DestroyAllPopups, targetMusicId};
    co_await _manager->InitializeAsync(purpose, nullptr);
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
