#pragma once

#include <vector>

namespace Shared::Services {
struct MissionStatusResponse;
}

// Updates the mark in the menu for missions whose rewards are waiting. The server counts the groups that have such
// missions, whenever the home screen or the overview of missions opens. Between two counts, this class lowers the
// number by one when the player has collected the rewards of a group that was counted. At 0, the mark disappears.
class MissionMark {
public:
    static void Recount(const Shared::Services::MissionStatusResponse& overview);

    // Remembers what has been cleared since the server's last count, because that count does not include it.
    static void NoteCleared(const std::vector<int>& missionIds, const std::vector<int>& achievementIds);

    // Call these when the player has collected the rewards of a group. `paidIds` are the missions or achievements that
    // the rewards were for. If rewards from several steps were collected at once, pass only the missions of the first
    // of these steps, because the server did not count the others.
    static void TakeOffMissions(const std::vector<int>& paidIds);
    static void TakeOffAchievements(const std::vector<int>& paidIds);
};
