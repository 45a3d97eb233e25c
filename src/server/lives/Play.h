#pragma once

#include "shared/logic/LiveCalculator.h"
#include "shared/services/LiveRecords.h"

namespace Server {

class Call;

// Which call has opened a play. Only the finish that belongs to that call closes it.
enum class PlayKind { Solo, Multi, Quest, Tower, DJSimulator };
const EnumTable& DescribeEnum(PlayKind);

// The charts with these ids, which have been checked.
Shared::Logic::LiveCalculator::Charts ChartsOf(const std::vector<int>& chartIds);

// A live between its start and its finish: what was agreed on at the start, which the finish is judged by.
struct Play {
    std::vector<int> ChartIds;
    std::vector<int> MainCardIds;
    int DeckPower = 0;
    std::vector<int> DeckParameters; // without what events and their targets add
    int SpentStamina = 0;
    int DueStamina = 0;   // a room's live takes it once the player is known to have heard of the beginning
    int SpentTickets = 0; // how many times an event's price was paid in its stock instead
    int AssistStatus = 0;
    PlayKind Kind = PlayKind::Solo;
    // Each is 0 for a play that has nothing to do with it.
    int EventAggregationId = 0;
    int RoomId = 0;                // the kind of room, a MultiRoomMaster
    int StageId = 0;               // the quest's block, or the tower's floor
    std::int64_t BoothOwnerId = 0; // whose set list is played
    std::string SetlistTitle;
    int TowerId = 0;
    std::vector<int> SharedCardIds;       // a room's, whose skills work in place of the main cards'
    std::vector<std::int64_t> Companions; // all members of the room
    std::vector<int> DeckCardIds;         // the player's own deck by slot, with its support members

    // Once it is closed: when it began, and how long it has taken.
    Date Started;
    TimeSpan Duration;
    // When the server began anew on the way and the date was put back, the player is believed.
    bool HasTaken(double seconds) const { return Duration < TimeSpan() || Duration.TotalSeconds() >= seconds; }

    // By which the rewards are multiplied. 0 is a rehearsal.
    int Multiplier() const { return std::max(SpentStamina, SpentTickets); }

    // A medley that holds the lesson's song is none.
    bool IsLesson() const;

    // Stores it as the caller's and returns its id, which is above 0.
    std::int64_t Open(Call& call) const;

    // Refuses the call unless the play is the caller's, of one of those kinds, and still open.
    static Play Close(Call& call, std::int64_t playId, const std::set<PlayKind>& kinds);
    static Play Close(Call& call, std::int64_t playId, PlayKind kind) { return Close(call, playId, std::set{kind}); }

    // Spends what is due, or as much as is left. Nothing is due any more once the play is over.
    void Pay(Call& call, std::int64_t playId);

    // Ends one of the caller's without a result. One that is unknown or over is no error.
    static void Abandon(Call& call, std::int64_t playId);

    Shared::Logic::LiveCalculator::Charts Charts() const { return ChartsOf(ChartIds); }
    // What of a single song is played: some quests have only a stretch of it, and the tutorial its end.
    ChartSectionType Section() const;

    // Refuses the call when no live of these charts, with this deck, can have come to that score.
    void CheckScore(const Shared::Services::ScoreData& score) const;
    // The same for the end of a play that was closed, which also needs the time to have got there.
    void CheckFinish(const Shared::Services::ScoreData& score) const;

    // The results of this one live.
    Shared::Objects::ClearInfo Judge(const Shared::Services::ScoreData& score) const;

    static const RecordTable<Play>& Describe();
};

} // namespace Server
