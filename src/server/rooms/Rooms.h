#pragma once

#include "server/lives/Play.h"
#include "server/rooms/HubConnection.h"
#include "shared/services/MatchingRecords.h"
#include "shared/streaminghub/IMultiLiveHub.h"

struct MultiRoomMaster;

namespace Server {

// The phases of a room. Each of them except Waiting has a deadline.
enum class RoomPhase { Waiting, Music, Difficulty, Loading, Live, Over };

// Up to four members who play a live together.
struct Room {
    static constexpr std::size_t Places = 4;

    // What a member has chosen and done for one live, from the choice of songs to the result.
    struct LiveState {
        std::optional<Shared::StreamingHub::MultiLiveSelectMusicInfo> Pick;
        std::vector<int> ChartIds;
        int PaidStamina = 0; // stamina that was already taken for joining a battle
        // The stamina for joining a battle, until the server takes it. The client already shows it as spent. If it has
        // not been taken when the live begins, it is added to Plan->DueStamina.
        int DueStamina = 0;
        bool HasPinged = false; // whether the client has already sent a ping since the stamina became due
        std::optional<Play> Plan;
        std::int64_t PlayId = 0; // 0 until the member has begun to play
        TimeSpan Began;          // when the member has begun to play, by the server's steady clock
        bool HasFever = false;
        bool HasFinished = false;
        Shared::Services::ScoreData Score; // a player's latest score; a resident's score at the end of the live
        int ShownPoints = 0;               // the score that a resident has shown to the players so far

        bool OwesStamina() const { return (PlayId == 0 ? DueStamina : Plan->DueStamina) > 0; }
    };

    struct Member {
        Shared::Objects::RoomUser User;
        std::shared_ptr<HubConnection> Connection; // null for a resident, and for a player who has left during a live
        bool IsResident = false;
        LiveState Live;
        int StampStep = -1; // the room's Step when this resident last sent a stamp

        bool IsHere() const { return IsResident || Connection; }
        int Points() const { return IsResident ? Live.ShownPoints : Live.Score.Score; }
        bool HasBegun() const { return IsResident || Live.PlayId != 0; }
    };

    // The final score of a member who has left. It still counts for the results of members who finish later.
    struct FinalScore {
        std::vector<int> ChartIds;
        int Points = 0;
    };

    Shared::Services::PrivateRoomInfo Info;  // its Key is empty for a public room
    std::vector<Member> Members;             // in the order in which they have joined
    std::vector<FinalScore> ScoresOfLeavers; // of members who have left since the last live ended
    RoomPhase Phase = RoomPhase::Waiting;
    // Grows by one with each phase. A timer stores this number when it is set, and does nothing if another phase has
    // begun by then.
    int Step = 0;
    std::vector<int> MusicIds; // in the order in which they are played
    bool HasFever = false;

    const MultiRoomMaster* Kind() const;
    bool IsPrivate() const { return !Info.Key.empty(); }
    bool TakesStrangers() const { return !IsPrivate() || Info.IsOpened; }
    bool IsAnybodyPlaying() const;
    Member* Find(std::int64_t userId);
    // Returns the member who joined first, among those who are still there. The room must not be empty.
    const Member& Owner() const;
    Shared::StreamingHub::RoomUsers Users() const;
    // Call this before a member is removed. Keeps the member's score in ScoresOfLeavers.
    void KeepScoreOf(const Member& member);

    void Push(const auto& push, const auto&... arguments) const
    {
        for (const Member& member : Members)
            if (member.Connection)
                member.Connection->Push(push, arguments...);
    }
};

// The rooms that are open, and the tokens with which players join them. Both exist only in memory, so they are lost
// when the server stops. A room without members and without valid tokens is closed: no method returns it any more, and
// the next Tidy() removes it.
//
// When a call fails, its changes to tokens are not undone. Its changes to a room are undone only if the call has used
// RestoreOnFailure() before it changed the room. Calls that add a member to a room do not use RestoreOnFailure(), so
// they must make all their checks before they add the member.
class Rooms {
public:
    static constexpr int TokenSeconds = 20;

    // The call with which the owner of a token joins the room.
    enum class JoinMethod { Public, CreatePrivate, JoinPrivate };

    struct Ticket {
        std::int64_t UserId = 0;
        JoinMethod Method{};
        std::shared_ptr<Room> RoomToJoin;
        Date Expires;
    };

    // `roomId` names a kind of room, a MultiRoomMaster, and not a single room. Returns the oldest waiting room of this
    // kind and event in which the user finds a place, or opens a new one. Places that are promised to other users, who
    // have a token, are not free.
    std::shared_ptr<Room> FindOrOpenPublic(int roomId, int eventId, std::int64_t userId, Date now);
    // Returns the ids of the room's members, and of the users who have a token for it.
    std::set<std::int64_t> ExpectedIn(const Room& room, Date now) const;
    // Opens a private room, with a key that no other room has.
    std::shared_ptr<Room> OpenPrivate(Shared::Services::PrivateRoomInfo info);
    std::shared_ptr<Room> FindPrivate(const std::string& key, Date now) const;
    // Returns the room of the member to whom the connection belongs, or null if it belongs to no member.
    std::shared_ptr<Room> RoomOf(const HubConnection& connection) const;
    std::shared_ptr<HubConnection> ConnectionOf(std::int64_t userId) const;
    // Returns the room in which the user has begun that play. Null when the play belongs to no room, or when the user
    // has left the room since.
    std::shared_ptr<Room> PlayingIn(std::int64_t userId, std::int64_t playId) const;

    // Returns a token with which the user can join the room. Any former token of the user becomes invalid. Also calls
    // Tidy(), so that closed rooms do not pile up.
    Bytes IssueToken(std::int64_t userId, JoinMethod method, std::shared_ptr<Room> room, Date now);
    // Returns for whom and for which room the token was issued, and makes the token invalid. Empty for a token that is
    // unknown or too old.
    std::optional<Ticket> Redeem(const Bytes& token, Date now);
    // Makes all tokens for the room invalid, so that the places that were promised with them are free again.
    void RevokeTokens(const Room& room);

    // Removes the tokens that are too old, and the rooms that have neither members nor valid tokens.
    void Tidy(Date now);
    std::size_t Count() const { return _rooms.size(); }

    // All waits in rooms are divided by this factor. The console command `hurry` sets it, for tests and for impatient
    // players.
    double SpeedFactor = 1;

private:
    std::vector<std::shared_ptr<Room>> _rooms;
    std::map<Bytes, Ticket> _tickets; // by the token's hash
};

} // namespace Server
