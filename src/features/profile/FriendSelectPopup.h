#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "shared/objects/UserProfile.h"

class FriendSelectList;

// How the button in a friend's row looks.
struct FriendSelectButton {
    std::string Text;
    bool IsInteractable = true;
};

// Lets the player choose one of their friends.
class FriendSelectPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    using Profile = std::shared_ptr<Shared::Objects::UserProfile>;
    using ButtonOf = std::function<FriendSelectButton(const Shared::Objects::FriendProfile&)>;

    // Null when nobody is chosen. With a song's id, each friend tells whether they own it.
    Task<Profile> ShowAsync(std::string title, int targetMusicId, ButtonOf buttonOf)
    {
        return _answer.AfterAsync(OpenAsync(std::move(title), targetMusicId, std::move(buttonOf)));
    }

private:
    Task<> OpenAsync(std::string title, int targetMusicId, ButtonOf buttonOf);

    Wired<FriendSelectList> _list{this, "_list"};
    PopupAnswer<Profile> _answer{this};
};
