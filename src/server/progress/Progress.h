#pragma once

#include "shared/logic/LiveTypes.h"
#include "shared/objects/ClearInfo.h"
#include "shared/objects/Episode.h"
#include "shared/objects/MissionTypes.h"

namespace Shared::Services {
struct LiveResult;
struct ScoreData;
} // namespace Shared::Services

namespace Server {
class Ledger;
struct Play;
} // namespace Server

// What players do that may count for missions, achievements and events. Services report it, for example with
// call.Report(Progress::DeckSaved{}), after they have changed the player's record. Missions, events and others listen
// with routes.OnProgress.
namespace Server::Progress {

// The player has visited home for the first time in a game day.
struct DayBegun {};

struct UserLevelReached {
    int Level = 0;
};

struct StaminaSpent {
    int Amount = 0;
};

// How the members of a room have played a live together, at the moment when one of them finishes. For the others, the
// latest known scores count.
struct RoomOutcome {
    ScoreRank Rank{};    // for the scores of all members together
    int BattlePlace = 0; // the player's place in a battle, from 1; 0 for other lives
};

// Reported when the player has finished a live of any kind, cleared or not. The game's current event then adds its part
// of the answer to `Reply`, and grants its rewards through `Gains`.
struct LiveFinished {
    const Play& Played;
    const Shared::Services::ScoreData& Score;
    Shared::Objects::ClearRank Clear{};
    ScoreRank Rank{};
    Ledger& Gains;
    Shared::Services::LiveResult& Reply;
    std::optional<RoomOutcome> Room; // empty for a live that was not played in a room
};

struct QuestBlockCleared {
    int BlockId = 0;
};

// The player has got a card that they did not have before.
struct CardGained {
    int CardId = 0;
};

struct CardsDrawn {
    int GachaId = 0;
    int Count = 0;
};

struct CardLevelsGained {
    int CardId = 0;
    int Count = 0;
};

struct SkillLevelsGained {
    int CardId = 0;
    int Count = 0;
};

struct LimitBroken {
    int CardId = 0;
};

struct DeckSaved {};

struct ClubItemRaised {
    int ItemId = 0;
};

// The player has read an episode for the first time.
struct EpisodeRead {
    EpisodeCategory Category{};
    int Id = 0;
};

struct Exchanged {
    int ExchangeItemId = 0;
    int Count = 0;
};

// The client has reported something that happens on the client alone, such as a change of the live settings.
struct ActionTaken {
    Shared::Services::MissionTarget Target{};
};

struct EventPointsGained {
    int EventId = 0;
    int Points = 0;
};

struct BingoLinesCompleted {
    int EventId = 0;
    int Count = 0;
};

struct JackpotHit {
    int EventId = 0;
};

struct PokerHandMade {
    int EventId = 0;
    int Hand = 0;
};

} // namespace Server::Progress
