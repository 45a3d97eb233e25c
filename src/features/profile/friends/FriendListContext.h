#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/UserProfile.h"

#include <functional>

// How the button in a friend's row looks.
struct FriendSelectButton {
    std::string Text;
    bool IsInteractable = true;
};

// What a list of friends is there for. All but the first may be empty.
struct FriendListContext {
    // With a row's player, or with the one whom the search by id has found.
    std::function<Task<>(std::int64_t userId)> OnSelectedAsync;
    // With it, rows have this button in place of the friend buttons.
    std::function<FriendSelectButton(const Shared::Objects::FriendProfile&)> UpdateSelectButton;
    std::function<void()> OnLoadUserProfile;
    // With a song's id, each row knows whether its player owns that song or wishes for it.
    int TargetMusicId = 0;
    std::function<void()> OnHandledFriendRequest;
};
