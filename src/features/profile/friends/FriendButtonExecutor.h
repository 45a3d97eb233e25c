#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/UserProfile.h"

// What the buttons beside another player do.
namespace FriendButtonExecutor {

enum class ButtonType { Release, Cancel, Approve, Deny, Request };

// Asks, calls and tells how it went, in boxes with the other's name. Gives how the player stands to the other
// afterwards; that is `status` when nothing has changed.
Task<Shared::Objects::FriendStatus> ExecuteButtonAsync(std::int64_t id, std::string name, ButtonType buttonType,
                                                       Shared::Objects::FriendStatus status);

} // namespace FriendButtonExecutor
