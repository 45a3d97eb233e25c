#pragma once

#include "server/lives/Play.h"
#include "server/rooms/HubConnection.h"
#include "shared/services/MatchingRecords.h"
#include "shared/streaminghub/IMultiLiveHub.h"

struct MultiRoomMaster;

namespace Server {

// The phases of a room, each with a deadline but the first.
enum class RoomPhase { Waiting, Music, Difficulty, Loading, Live, Over };

// Up to four players who are going to play together.
struct Room {
    static constexpr std::size_t Places = 4;

    // What a member does for one live, from the choice of songs to the result.
    struct Part {
        std::optional<Shared::StreamingHub::MultiLiveSelectMusicInfo> Pick;
        std::vector<int> ChartIds;
        int PaidStamina = 0;    // for coming, which only a battle costs
        int DueStamina = 0;     // for that too: told, but not taken yet. The plan takes it over when the live begins
        bool HasPinged = false; // since stamina is due
        std::optional<Play> Plan;
        std::int64_t PlayId = 0; // from the live's beginning
        bool HasFever = false;
        bool HasFinished = false;
        Shared::Services::ScoreData Score; // the latest; a resident's is the final one from the beginning
        int ShownPoints = 0;               // that a resident has come to so far

        bool OwesStamina() const { return (PlayId == 0 ? DueStamina : Plan->DueStamina) > 0; }
    };

    struct Member {
        Shared::Objects::RoomUser User;
        std::shared_ptr<HubConnection> Connection; // null for a resident, and for who has left in the middle
        bool IsResident = false;
        Part Live;
        int StampStep = -1; // in which a resident has sent a stamp last

        bool IsHere() const { return IsResident || Connection; }
        int Points() const { return IsResident ? Live.ShownPoints : Live.Score.Score; }
        bool HasBegun() const { return IsResident || Live.PlayId != 0; }
    };

    // What a member has brought to a live. Who began late is measured by it, also when all others have gone.
    struct FinalScore {
        std::vector<int> ChartIds;
        int Points = 0;
    };

    Shared::Services::PrivateRoomInfo Info; // a public room has no key
    std::vector<Member> Members;            // in the order of their coming
    std::vector<FinalScore> Gone;           // of those who have left since the latest live ended
    RoomPhase Phase = RoomPhase::Waiting;
    int Step = 0;              // counts the phases, so that a timer knows its own
    std::vector<int> MusicIds; // in the order of play
    bool HasFever = false;

    const MultiRoomMaster* Kind() const;
    bool IsPrivate() const { return !Info.Key.empty(); }
    bool TakesStrangers() const { return !IsPrivate() || Info.IsOpened; }
    bool IsAnybodyPlaying() const;
    // Null when that user is no member.
    Member* Find(std::int64_t userId);
    // The first of those who are here. The room must have one.
    const Member& Owner() const;
    Shared::StreamingHub::RoomUsers Users() const;
    // Before a member's place is given away.
    void KeepScoreOf(const Member& member);

    // To all members that have a stream.
    void Push(const auto& push, const auto&... arguments) const
    {
        for (const Member& member : Members)
            if (member.Connection)
                member.Connection->Push(push, arguments...);
    }
};

// The rooms that are open, and the tokens that let players in. They live in memory only, as the streams of their
// members do. A call that fails leaves a room as it was if it has it from ToChange; the tokens and who is in a room no
// transaction covers, so a handler that lets somebody in makes its checks first.
class Rooms {
public:
    static constexpr int TokenSeconds = 20;

    // The hub's call that a token is good for.
    enum class Door { Public, CreatePrivate, JoinPrivate };

    struct Ticket {
        std::int64_t UserId = 0;
        Door Through{};
        std::shared_ptr<Room> Into;
        Date Expires;
    };

    // The oldest one of that kind with a place that is neither taken nor promised to somebody else, or a new one.
    std::shared_ptr<Room> FindPublic(int roomId, int eventId, std::int64_t userId, Date now);
    // The ids of its members, and of those who hold a token for it.
    std::set<std::int64_t> ExpectedIn(const Room& room, Date now) const;
    // With a key that no other room has.
    std::shared_ptr<Room> OpenPrivate(Shared::Services::PrivateRoomInfo info);
    // Null when no room has the key.
    std::shared_ptr<Room> FindPrivate(const std::string& key, Date now);
    // Null when the connection is no member's.
    std::shared_ptr<Room> RoomOf(const HubConnection& connection) const;
    std::shared_ptr<HubConnection> ConnectionOf(std::int64_t userId) const;
    // Where a member has begun that play. Null when it belongs to no room, or the member has left since.
    std::shared_ptr<Room> PlayingIn(std::int64_t userId, std::int64_t playId) const;

    // The player's former token becomes worthless.
    Bytes IssueToken(std::int64_t userId, Door door, std::shared_ptr<Room> room, Date now);
    // Works once for each token.
    std::optional<Ticket> Redeem(const Bytes& token, Date now);
    // Gives up the places that are promised there.
    void RevokeTokens(const Room& room);

    // Gives back the places of those who never came, and closes the rooms that nobody is in or on the way to.
    void Tidy(Date now);
    std::size_t Count() const { return _rooms.size(); }

    // By how much all waits in rooms are shortened. The console sets it, for tests and for the impatient.
    double Haste = 1;

private:
    std::vector<std::shared_ptr<Room>> _rooms;
    std::map<Bytes, Ticket> _tickets; // by the hash of their token
};

} // namespace Server
