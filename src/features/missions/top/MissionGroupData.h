#pragma once

struct MissionGroupMaster;

namespace Shared::Services {
struct MissionStatusResponse;
}

// How far the player is in one group, in short.
struct MissionGroupData {
    // Without a reply, or without an entry in it, the group has not been begun.
    MissionGroupData(const MissionGroupMaster* master, const Shared::Services::MissionStatusResponse* response);

    const MissionGroupMaster* Master;
    int Step = 1;
    int ClearedStep = 0;
    // Both are of the present step.
    int ClearNum = 0;
    int TotalNum = 0;
    bool HasReward = false;
};
