#pragma once

#include "core/Record.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/MissionTypes.h"
#include "shared/services/PurchaseRecords.h"

namespace Shared::Services {

// Data that is sent once for a whole list of missions: the song that its challenge missions are about.
class IMissionData {
public:
    virtual ~IMissionData() = default;

    virtual int GetChallengeMusicId() const = 0;
};

// How far the player is in one group of missions.
struct MissionStatus {
    int Step = 0; // the Step of the first panel that is not completed, or of the last panel when all are completed
    int ClearCount = 0;
    bool RewardBadge = false; // a reward is waiting
    int ClearedStep = 0;

    static const RecordTable<MissionStatus>& Describe();
};

// What the main screen of the missions shows.
struct MissionStatusResponse {
    OrderedMap<int, MissionStatus> MissionStatuses; // by group id; 0 stands for the achievements

    static const RecordTable<MissionStatusResponse>& Describe();
};

struct MissionPanel {
    AchieveState State{};
    OrderedMap<int, int> Values;  // the player's progress in each mission, by mission id
    std::vector<int> RewardedIds; // ids of the missions whose rewards the player gets with this reply

    static const RecordTable<MissionPanel>& Describe();
};

struct MissionGroup {
    AchieveState State{};
    OrderedMap<int, MissionPanel> Panels;
    int Step = 0;

    static const RecordTable<MissionGroup>& Describe();
};

// The reply when the player collects all rewards that are due in one category of missions: the progress in each group
// of this category, and what the player has gained.
struct MissionReceiveResponse : IMissionData {
    OrderedMap<int, MissionGroup> Groups;
    std::shared_ptr<Objects::Inventory> Inventory;
    OrderedMap<int, SubscriptionResponse> SubscriptionStatuses;
    int ChallengeMusicId = 0;

    int GetChallengeMusicId() const override { return ChallengeMusicId; }

    static const RecordTable<MissionReceiveResponse>& Describe();
};

// The reply when the player collects all rewards that are due for achievements.
struct AchievementReceiveResponse {
    OrderedMap<int, int> Values; // the player's progress, by achievement id
    std::vector<int> RewardedIds;
    std::shared_ptr<Objects::Inventory> Inventory;

    static const RecordTable<AchievementReceiveResponse>& Describe();
};

struct HomeMissionData : IMissionData {
    int MissionId = 0;
    int CurrentValue = 0;
    OrderedMap<int, SubscriptionResponse> SubscriptionStatuses;
    int ChallengeMusicId = 0;

    int GetChallengeMusicId() const override { return ChallengeMusicId; }

    static const RecordTable<HomeMissionData>& Describe();
};

} // namespace Shared::Services
