#pragma once

#include "shared/logic/LiveCalculator.h"
#include "shared/services/LiveRecords.h"

namespace Server {

class Call;

// The kind of call that has started a play. Only the matching call can finish the play.
enum class PlayKind { Solo, Multi, Quest, Tower, DJSimulator };
const EnumTable& DescribeEnum(PlayKind);

// Returns the charts with these ids. Every id must exist in the tables.
Shared::Logic::LiveCalculator::Charts ChartsOf(const std::vector<int>& chartIds);

// A live that has been started. It stores what was fixed at the start, so that the result can be checked against it.
struct Play {
    std::vector<int> ChartIds;
    std::vector<int> MainCardIds;
    int DeckPower = 0;
    std::vector<int> DeckParameters; // without the bonuses of events, set lists and bosses
    int SpentStamina = 0;
    int DueStamina = 0; // in a room: stamina that is taken only after the client has learned that the live has begun
    // How many times the player has paid the event's price in items, which multiplies the rewards. 0 if the live did
    // not cost items.
    int SpentTickets = 0;
    int AssistStatus = 0;
    PlayKind Kind = PlayKind::Solo;
    // Each of the following ids is 0 if it does not apply to the play.
    int EventAggregationId = 0;
    int RoomId = 0;                // the kind of room, a MultiRoomMaster
    int StageId = 0;               // the quest's block, or the tower's floor
    std::int64_t BoothOwnerId = 0; // the owner of the DJ booth whose set list is played
    std::string SetlistTitle;
    int TowerId = 0;
    // in a room: one card of each member, whose skill works for all members; empty in a battle
    std::vector<int> SharedCardIds;
    std::vector<std::int64_t> Companions; // the user ids of all members of the room, including this player
    std::vector<int> DeckCardIds;         // the player's own deck by slot, with its support members

    // When the play began, and how long it took. Both are unset until Close() is called.
    Date Started;
    TimeSpan Duration;
    // Whether the play has taken at least this long. The duration is negative if the server was restarted during the
    // play and the date was set back. In that case, the client is trusted.
    bool HasTaken(double seconds) const { return Duration < TimeSpan() || Duration.TotalSeconds() >= seconds; }

    // How much stamina was spent, or how many times the price in event items was paid. The rewards are multiplied by
    // this number. It is 0 for rehearsals and for the lives of tours and towers, which bring their rewards once.
    int Multiplier() const { return std::max(SpentStamina, SpentTickets); }

    // Whether this is the lesson. A medley with the lesson's song is not the lesson.
    bool IsLesson() const;

    // Stores the play for the caller, and returns its id, which is always positive.
    std::int64_t Open(Call& call) const;

    // Ends a play, and returns it. Refuses the call unless the play belongs to the caller, is of one of these kinds,
    // and is still open.
    static Play Close(Call& call, std::int64_t playId, const std::set<PlayKind>& kinds);
    static Play Close(Call& call, std::int64_t playId, PlayKind kind) { return Close(call, playId, std::set{kind}); }

    // Spends the stamina that is due, or as much as the player has left. Does nothing if the play is already over.
    void Pay(Call& call, std::int64_t playId);

    // Ends one of the caller's plays without a result. Does nothing if the play is unknown or already over.
    static void Abandon(Call& call, std::int64_t playId);

    Shared::Logic::LiveCalculator::Charts Charts() const { return ChartsOf(ChartIds); }
    // Returns which part of the song is played. Some quests use only a part of the song, and the tutorial uses only its
    // end. The result means nothing for a medley.
    ChartSectionType Section() const;

    // Refuses the call if `score` is impossible with the charts and the deck of this play.
    void CheckScore(const Shared::Services::ScoreData& score) const;
    // Call this after Close(), with the final score. Refuses the call if CheckScore() would refuse it, or if the play
    // was shorter than its songs.
    void CheckFinish(const Shared::Services::ScoreData& score) const;

    // Returns the shortest time that a real play can take, in seconds. It is slightly less than the length of the
    // songs, because the clocks of client and server differ a little.
    double LeastSeconds() const;

    // Whether an assist plays notes for the player. These notes are not judged.
    bool HasAssistedNotes() const;

    // Returns the results of this live alone, without the player's earlier results.
    Shared::Objects::ClearInfo Judge(const Shared::Services::ScoreData& score) const;

    static const RecordTable<Play>& Describe();
};

} // namespace Server
