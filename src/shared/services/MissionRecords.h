#pragma once

#include "core/Record.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/MissionTypes.h"
#include "shared/services/PurchaseRecords.h"

namespace Shared::Services {

// What a display of missions needs to know besides the missions.
class IMissionData {
public:
    virtual ~IMissionData() = default;

    virtual int GetChallengeMusicId() const = 0;
};

// How far the player is in one group of missions.
struct MissionStatus {
    int Step = 0; // counted from 1
    int ClearCount = 0;
    bool RewardBadge = false; // a reward is waiting
    int ClearedStep = 0;

    static const RecordTable<MissionStatus>& Describe();
};

// What the missions' top screen shows.
struct MissionStatusResponse {
    OrderedMap<int, MissionStatus> MissionStatuses; // by group id; 0 stands for the achievements

    static const RecordTable<MissionStatusResponse>& Describe();
};

// The player's progress on one panel.
struct MissionPanel {
    AchieveState State{};
    OrderedMap<int, int> Values;  // by mission id
    std::vector<int> RewardedIds; // the missions that this very call rewarded

    static const RecordTable<MissionPanel>& Describe();
};

// The player's progress in one group.
struct MissionGroup {
    AchieveState State{};
    OrderedMap<int, MissionPanel> Panels;
    int Step = 0;

    static const RecordTable<MissionGroup>& Describe();
};

// The groups of one category, and the rewards that were due in them.
struct MissionReceiveResponse : IMissionData {
    OrderedMap<int, MissionGroup> Groups;
    std::shared_ptr<Objects::Inventory> Inventory;
    OrderedMap<int, SubscriptionResponse> SubscriptionStatuses;
    int ChallengeMusicId = 0;

    int GetChallengeMusicId() const override { return ChallengeMusicId; }

    static const RecordTable<MissionReceiveResponse>& Describe();
};

// The achievements, and the rewards that were due for them.
struct AchievementReceiveResponse {
    OrderedMap<int, int> Values; // by achievement id
    std::vector<int> RewardedIds;
    std::shared_ptr<Objects::Inventory> Inventory;

    static const RecordTable<AchievementReceiveResponse>& Describe();
};

// The mission that the home screen shows.
struct HomeMissionData : IMissionData {
    int MissionId = 0;
    int CurrentValue = 0;
    OrderedMap<int, SubscriptionResponse> SubscriptionStatuses;
    int ChallengeMusicId = 0;

    int GetChallengeMusicId() const override { return ChallengeMusicId; }

    static const RecordTable<HomeMissionData>& Describe();
};

} // namespace Shared::Services
