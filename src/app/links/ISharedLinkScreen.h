#pragma once

#include "app/links/DeepLinkManager.h"
#include "engine/tasks/Task.h"

// A screen to which players can invite one another. The presenters of the scenes "UserProfile" (the profile of Id),
// "Club" (the set list that Id shares) and "PrivateMultiMatching" (the room of RoomKey) implement it.
class ISharedLinkScreen {
public:
    virtual Task<> InitializeFromLinkAsync(DeepLinkManager::DeepLinkData link) = 0;

protected:
    ~ISharedLinkScreen() = default;
};
