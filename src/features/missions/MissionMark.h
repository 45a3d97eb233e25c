#pragma once

#include <vector>

namespace Shared::Services {
struct MissionStatusResponse;
}

// Updates the mark in the menu that points to missions whose rewards are waiting. The server counts the groups that
// have such missions, for the home screen and for the overview of missions. Until its next count, the mark goes down by
// one whenever the player has collected the rewards of a group that was in the last count.
class MissionMark {
public:
    static void Recount(const Shared::Services::MissionStatusResponse& overview);

    // Remembers what has been cleared since the server's last count, because that count does not include it.
    static void NoteCleared(const std::vector<int>& missionIds, const std::vector<int>& achievementIds);

    // Call these when the rewards of a group have been collected. `paidIds` are the missions or achievements that were
    // paid, and may be empty. If several steps of the group were paid, pass only the missions of the first of them.
    static void TakeOffMissions(const std::vector<int>& paidIds);
    static void TakeOffAchievements(const std::vector<int>& paidIds);
};
