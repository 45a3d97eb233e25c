#pragma once

#include "core/Record.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/MissionTypes.h"
#include "shared/services/PurchaseRecords.h"

namespace Shared::Services {

// What the client needs, besides the missions themselves, to show a list of them.
class IMissionData {
public:
    virtual ~IMissionData() = default;

    virtual int GetChallengeMusicId() const = 0;
};

// How far the player is in one group of missions.
struct MissionStatus {
    int Step = 0; // the Step of the current panel, counted from 1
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
    OrderedMap<int, int> Values;  // the player's progress in each mission, by mission id
    std::vector<int> RewardedIds; // the missions whose rewards were granted by this call

    static const RecordTable<MissionPanel>& Describe();
};

// The player's progress in one group.
struct MissionGroup {
    AchieveState State{};
    OrderedMap<int, MissionPanel> Panels;
    int Step = 0;

    static const RecordTable<MissionGroup>& Describe();
};

// The reply to receiving all rewards that were due in one category of missions: its groups, and what the player got.
struct MissionReceiveResponse : IMissionData {
    OrderedMap<int, MissionGroup> Groups;
    std::shared_ptr<Objects::Inventory> Inventory;
    OrderedMap<int, SubscriptionResponse> SubscriptionStatuses;
    int ChallengeMusicId = 0;

    int GetChallengeMusicId() const override { return ChallengeMusicId; }

    static const RecordTable<MissionReceiveResponse>& Describe();
};

// The reply to receiving all rewards that were due for achievements.
struct AchievementReceiveResponse {
    OrderedMap<int, int> Values; // the player's progress, by achievement id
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
