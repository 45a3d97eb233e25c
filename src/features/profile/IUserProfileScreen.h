#pragma once

#include "engine/tasks/Task.h"

#include <cstdint>

// What those who open a player's profile need of it. The presenter of that scene implements it.
class IUserProfileScreen {
public:
    static constexpr const char* SceneName = "UserProfile";

    virtual ~IUserProfileScreen() = default;

    // 0 is the player's own.
    virtual Task<> InitializeAsync(std::int64_t userId) = 0;
};
