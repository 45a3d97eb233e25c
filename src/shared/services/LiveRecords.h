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

// Tells which set list a live plays: the one with this title in the DJ booth of this user. The scores are not used.
struct DJBoothLiveData {
    std::int64_t UserIdx = 0; // the booth's owner
    std::string Title;
    int Score = 0;
    int MaxCombo = 0;
    int TechnicalScore = 0;

    static const RecordTable<DJBoothLiveData>& Describe();
};

struct LiveStartRequest {
    std::vector<int> ChartIds; // in the order of play
    // 0 for rehearsals, lessons and the tutorial, and when the live is paid with an event's items
    int VoltageUseCount = 0;
    int DeckId = 0;
    int BoostUseCount = 0;
    int EventAggregationId = 0;
    std::optional<DJBoothLiveData> DJBoothData;
    // The assists that are switched on, as bits. Bit 0 means that the song's speed changes are off.
    int AssistStatus = 0;

    static const RecordTable<LiveStartRequest>& Describe();
};

struct LiveStartResponse {
    std::int64_t PlayIdx = 0; // the id of the live; the client sends this id back in LiveFinishRequest
    std::optional<Objects::Voltage> Voltage;
    OrderedMap<int, int> AffectedStocks; // the new amounts, by stock id

    static const RecordTable<LiveStartResponse>& Describe();
};

// `Order` is the floor of the tower.
struct TowerStartRequest {
    int TowerId = 0;
    int Order = 0;
    int ChartId = 0;
    std::vector<int> CardIds;
    OrderedMap<int, int> ClubItemIds; // by spot id
    int AssistStatus = 0;

    static const RecordTable<TowerStartRequest>& Describe();
};

// The result of a live, or the result so far while the live is running.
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

struct LiveFinishRequest {
    std::int64_t PlayIdx = 0;
    Services::ScoreData ScoreData;
    bool IsConnecting = false; // whether the client was still connected to the room at the end; false outside rooms
    Bytes Logs;                // three bytes for each touch that has hit a note
    bool IsSharedSetList = false;

    static const RecordTable<LiveFinishRequest>& Describe();
};

// What an item was dropped for: the player's own score, playing in a room, or an event.
enum class LiveDropRewardPlayType { Solo, Multi, Event };
const EnumTable& DescribeEnum(LiveDropRewardPlayType);

struct LiveReward : Objects::Reward {
    LiveDropRewardPlayType RewardPlayType{};

    static const RecordTable<LiveReward>& Describe();
};

// The player's relation to another member of the room.
struct LiveFriendStatus {
    Objects::FriendStatus Status{};
    bool Available = false; // whether the player can send a friend request to that member

    static const RecordTable<LiveFriendStatus>& Describe();
};

// The reply to the end of a live: the rewards, and everything that has changed for the player.
struct LiveResult {
    std::vector<LiveReward> Rewards;
    int BoostMultiplier = 0;
    std::optional<Objects::Level> ModifiedUserLevel;   // absent when unchanged
    std::vector<std::shared_ptr<Objects::Card>> Cards; // the deck's cards after the live
    OrderedMap<int, Objects::Level> ModifiedUnits;
    std::shared_ptr<Objects::ClearInfo> ClearInfo;
    std::optional<Objects::Voltage> Voltage;
    int HighScoreRating = 0; // the player's total rating; if this is 0, the client keeps the rating that it has
    std::vector<Objects::EventResponse> EventData;
    OrderedMap<std::int64_t, LiveFriendStatus> FriendStatuses; // by user id
    int EventAggregationId = 0;
    int UserExp = 0;
    int CardAffectionExp = 0;
    int UnitExp = 0;
    // only for a cleared medley: how often the player has cleared each of its charts so far, by chart id
    OrderedMap<int, int> ClearCounts;
    std::shared_ptr<Objects::Inventory> Inventory;

    static const RecordTable<LiveResult>& Describe();
};

} // namespace Shared::Services
