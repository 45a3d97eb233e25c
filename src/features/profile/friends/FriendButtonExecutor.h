#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/UserProfile.h"

// Carries out what a friend button offers, such as sending or accepting a friend request.
namespace FriendButtonExecutor {

enum class ButtonType { Release, Cancel, Approve, Deny, Request };

// Asks the player to confirm where this is needed, calls the server, and tells the player the result. The popups have
// the other player's name as their title, except when the server refuses. Returns the friend status afterwards, which
// is `status` if nothing has changed.
Task<Shared::Objects::FriendStatus> ExecuteButtonAsync(std::int64_t id, std::string name, ButtonType buttonType,
                                                       Shared::Objects::FriendStatus status);

} // namespace FriendButtonExecutor
