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

    // Remembers what has been cleared since the server's last count, because that count does not include it.
    static void NoteCleared(const std::vector<int>& missionIds, const std::vector<int>& achievementIds);

    // Call these when the player has collected the rewards of a group. They lower the number behind the mark by one,
    // unless all missions or achievements in `paidIds` were cleared after the server's last count. If the rewards
    // belong to several steps, pass only the missions of the first one, because the server may not have counted the
    // later steps.
    static void TakeOffMissions(const std::vector<int>& paidIds);
    static void TakeOffAchievements(const std::vector<int>& paidIds);
};
