#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/UserProfile.h"

#include <functional>

// How the button in a friend's row looks.
struct FriendSelectButton {
    std::string Text;
    bool IsInteractable = true;
};

// What happens when the player uses a friend list. Everything except OnSelectedAsync may be left empty.
struct FriendListContext {
    // Called with the player whose row was chosen, or who was found by their id.
    std::function<Task<>(std::int64_t userId)> OnSelectedAsync;
    // If set, each row has a single button in place of the friend buttons, and this function returns how the button
    // looks.
    std::function<FriendSelectButton(const Shared::Objects::FriendProfile&)> UpdateSelectButton;
    std::function<void()> OnLoadUserProfile;
    // The id of a song, or 0. With a song, each FriendProfile says whether this friend owns the song, and whether it is
    // on their wish list.
    int TargetMusicId = 0;
    std::function<void()> OnHandledFriendRequest;
};
