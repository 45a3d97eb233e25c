#pragma once

#include "core/Hook.h"
#include "engine/tasks/Task.h"

#include <cstdint>
#include <memory>

class LiveStartInfo;

// Going to another player's club, or straight to playing the set list that is open there.
class ClubVisitModel {
public:
    static Task<> VisitRandomAsync(bool isDirectMedley);
    // Lets the player choose one; who has nothing to play is told so, and another can be chosen.
    static Task<> VisitFriendAsync(bool isDirectMedley);

    // Lets the player choose the difficulties of these songs and start.
    static inline Hook<Task<>(std::vector<int> musicIds, std::shared_ptr<LiveStartInfo> info)> StartMedleyAsync;

private:
    static Task<bool> PlaySetlistAsync(std::int64_t userId);
};
