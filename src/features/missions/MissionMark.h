#pragma once

#include <vector>

namespace Shared::Services {
struct MissionStatusResponse;
}

// The mark that the menu wears for missions whose rewards wait. The server counts their groups for home and for the
// overview of missions. Until its next count, each group that is paid is taken off, if that count had it.
class MissionMark {
public:
    static void Recount(const Shared::Services::MissionStatusResponse& overview);

    // What is cleared after a count is not in it.
    static void NoteCleared(const std::vector<int>& missionIds, const std::vector<int>& achievementIds);

    // With what has been paid of one group, in the first step that had something; nothing may have been.
    static void TakeOffMissions(const std::vector<int>& paidIds);
    static void TakeOffAchievements(const std::vector<int>& paidIds);
};
