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

// What a player has done, for the missions, achievements and events that count it. Whoever makes it happen says
// call.Report(Progress::DeckSaved{}), once the player's record shows it; whoever counts says routes.OnProgress.
namespace Server::Progress {

// The first visit of a game day.
struct DayBegun {};

struct UserLevelReached {
    int Level = 0;
};

struct StaminaSpent {
    int Amount = 0;
};

// How the members of a room have played the same live, as far as they have told when one of them finishes.
struct RoomOutcome {
    ScoreRank Rank{};    // of all together
    int BattlePlace = 0; // of the player among them, from 1; 0 where they do not play against each other
};

// Of any kind, and cleared or not. An event enters what it adds into `Reply`, and grants through `Gains`.
struct LiveFinished {
    const Play& Played;
    const Shared::Services::ScoreData& Score;
    Shared::Objects::ClearRank Clear{};
    ScoreRank Rank{};
    Ledger& Gains;
    Shared::Services::LiveResult& Reply;
    std::optional<RoomOutcome> Room; // none for a live outside rooms
};

struct QuestBlockCleared {
    int BlockId = 0;
};

// One that the player did not own before.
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

// For the first time.
struct EpisodeRead {
    EpisodeCategory Category{};
    int Id = 0;
};

struct Exchanged {
    int ExchangeItemId = 0;
    int Count = 0;
};

// It has happened on the client alone.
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
