#pragma once

#include "core/Record.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/Card.h"
#include "shared/objects/ClearInfo.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/Level.h"
#include "shared/objects/Reward.h"
#include "shared/objects/UserProfile.h"
#include "shared/objects/Voltage.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

// The set list of a DJ booth that is being played.
struct DJBoothLiveData {
    std::int64_t UserIdx = 0; // the booth's owner
    std::string Title;
    int Score = 0;
    int MaxCombo = 0;
    int TechnicalScore = 0;

    static const RecordTable<DJBoothLiveData>& Describe();
};

// What starts a live.
struct LiveStartRequest {
    std::vector<int> ChartIds; // in the order of play
    int VoltageUseCount = 0;   // 0 for rehearsals, lessons and the tutorial
    int DeckId = 0;
    int BoostUseCount = 0;
    int EventAggregationId = 0;
    std::optional<DJBoothLiveData> DJBoothData;
    int AssistStatus = 0; // the assist switches as bits; bit 0: speed changes are off

    static const RecordTable<LiveStartRequest>& Describe();
};

// The server has opened a play.
struct LiveStartResponse {
    std::int64_t PlayIdx = 0; // comes back in the finish request
    std::optional<Objects::Voltage> Voltage;
    OrderedMap<int, int> AffectedStocks; // stock id to its new amount

    static const RecordTable<LiveStartResponse>& Describe();
};

// What starts a floor of a tower.
struct TowerStartRequest {
    int TowerId = 0;
    int Order = 0;
    int ChartId = 0;
    std::vector<int> CardIds;
    OrderedMap<int, int> ClubItemIds; // by spot id
    int AssistStatus = 0;

    static const RecordTable<TowerStartRequest>& Describe();
};

// How a live went, or stands.
struct ScoreData {
    int Hp = 0;
    int Score = 0;
    int MaxCombo = 0;
    int JustPerfectCount = 0;
    int PerfectCount = 0;
    int GreatCount = 0;
    int GoodCount = 0;
    int BadCount = 0;
    int MissCount = 0;

    Logic::EvaluationCounts GetEvaluationCounts() const;

    bool operator==(const ScoreData&) const = default;

    static const RecordTable<ScoreData>& Describe();
};

// What ends a live.
struct LiveFinishRequest {
    std::int64_t PlayIdx = 0;
    Services::ScoreData ScoreData;
    bool IsConnecting = false; // the room of a multi-player live was still connected
    Bytes Logs;                // every hit
    bool IsSharedSetList = false;

    static const RecordTable<LiveFinishRequest>& Describe();
};

// What earned a drop.
enum class LiveDropRewardPlayType { Solo, Multi, Event };
const EnumTable& DescribeEnum(LiveDropRewardPlayType);

// One drop of a live.
struct LiveReward : Objects::Reward {
    LiveDropRewardPlayType RewardPlayType{};

    static const RecordTable<LiveReward>& Describe();
};

// How the player stands to another member of the room.
struct LiveFriendStatus {
    Objects::FriendStatus Status{};
    bool Available = false; // a friend request can be sent

    static const RecordTable<LiveFriendStatus>& Describe();
};

// What a finished live has brought.
struct LiveResult {
    std::vector<LiveReward> Rewards;
    int BoostMultiplier = 0;
    std::optional<Objects::Level> ModifiedUserLevel;   // absent when unchanged
    std::vector<std::shared_ptr<Objects::Card>> Cards; // the deck's cards afterwards
    OrderedMap<int, Objects::Level> ModifiedUnits;
    std::shared_ptr<Objects::ClearInfo> ClearInfo;
    std::optional<Objects::Voltage> Voltage;
    int HighScoreRating = 0; // counts only when above 0
    std::vector<Objects::EventResponse> EventData;
    OrderedMap<std::int64_t, LiveFriendStatus> FriendStatuses; // by user id
    int EventAggregationId = 0;
    int UserExp = 0;
    int CardAffectionExp = 0;
    int UnitExp = 0;
    OrderedMap<int, int> ClearCounts; // by chart id
    std::shared_ptr<Objects::Inventory> Inventory;

    static const RecordTable<LiveResult>& Describe();
};

} // namespace Shared::Services
