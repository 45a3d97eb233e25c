#pragma once

#include <vector>

namespace Shared::Services {
struct MissionStatusResponse;
}

// The menu has a mark for missions, which is visible while rewards are waiting. This class keeps the mark up to date.
// The server counts the groups of missions with waiting rewards whenever the home screen or the overview of missions
// opens. Between two counts, this class subtracts the groups whose rewards the player has collected.
class MissionMark {
public:
    static void Recount(const Shared::Services::MissionStatusResponse& overview);

    // Remembers missions and achievements that have been cleared since the server last counted the waiting rewards,
    // because this count does not include them.
    static void NoteCleared(const std::vector<int>& missionIds, const std::vector<int>& achievementIds);

    // Lower the server's count by one, because the player has collected the rewards of a group of missions, or of the
    // achievements, which count as one group. `paidIds` are the rewarded missions or achievements. If all of them were
    // cleared after the server counted, the count stays the same, because it does not include this group. If the group
    // has several steps, pass only the missions of the first step with rewards.
    static void TakeOffMissions(const std::vector<int>& paidIds);
    static void TakeOffAchievements(const std::vector<int>& paidIds);
};
