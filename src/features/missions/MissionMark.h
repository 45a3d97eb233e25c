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

    // Call these when the player has collected the rewards of a group of missions, or of the achievements, which count
    // as one group. `paidIds` are the rewarded missions or achievements. The server's count is lowered by one. It stays
    // the same if all `paidIds` were cleared after that count, which then did not include the group. If the group has
    // several steps, pass only the missions of the first step with rewards.
    static void TakeOffMissions(const std::vector<int>& paidIds);
    static void TakeOffAchievements(const std::vector<int>& paidIds);
};
