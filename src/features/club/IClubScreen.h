#pragma once

#include "engine/tasks/Task.h"

#include <cstdint>

struct ClubOpenContext {
    // Below 1: the player's own club.
    std::int64_t OwnerId = 0;
    bool IsSharedSetList = false;
};

// What those who open a club need of it. The presenter of that scene implements it.
class IClubScreen {
public:
    static constexpr const char* SceneName = "Club";

    // Opens that player's club.
    static Task<> VisitAsync(std::int64_t ownerId);

    virtual ~IClubScreen() = default;

    virtual Task<> InitializeAsync(ClubOpenContext context) = 0;
};
