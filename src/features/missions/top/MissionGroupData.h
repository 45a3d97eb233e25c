#pragma once

struct MissionGroupMaster;

namespace Shared::Services {
struct MissionStatusResponse;
}

// A summary of how far the player is in one group of missions.
struct MissionGroupData {
    // If `response` is null or has no entry for the group, the summary is that of a player who has not begun the group.
    MissionGroupData(const MissionGroupMaster* master, const Shared::Services::MissionStatusResponse* response);

    const MissionGroupMaster* Master;
    int Step = 1;
    int ClearedStep = 0;
    // How many missions of the current step are cleared, and how many the step has.
    int ClearNum = 0;
    int TotalNum = 0;
    bool HasReward = false;
};
