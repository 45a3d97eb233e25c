#include "server/rooms/Rooms.h"

#include "core/Cipher.h"
#include "core/Hash.h"
#include "master/live/MultiRoomMaster.h"
#include "server/system/Secrets.h"

namespace Server {

using Shared::Services::PrivateRoomInfo;

namespace {

constexpr std::size_t TokenLength = 32;
constexpr int KeyLength = 6;

} // namespace

const MultiRoomMaster* Room::Kind() const
{
    return MultiRoomMaster::Get(Info.RoomId);
}

bool Room::IsAnybodyPlaying() const
{
    return std::ranges::any_of(Members, [](const Member& member) { return member.User.IsPlaying; });
}

Room::Member* Room::Find(std::int64_t userId)
{
    const auto found = std::ranges::find(Members, userId, [](const Member& member) { return member.User.Id; });
    return found == Members.end() ? nullptr : &*found;
}

const Room::Member& Room::Owner() const
{
    return *std::ranges::min_element(Members, {}, [](const Member& member) { return member.User.JoinAt; });
}

Shared::StreamingHub::RoomUsers Room::Users() const
{
    Shared::StreamingHub::RoomUsers users;
    for (const Member& member : Members)
        users.push_back(member.User);
    return users;
}

void Room::KeepScoreOf(const Member& member)
{
    if (!member.Live.ChartIds.empty())
        ScoresOfLeavers.push_back({member.Live.ChartIds, member.Points()});
}

std::shared_ptr<Room> Rooms::FindOrOpenPublic(int roomId, int eventId, std::int64_t userId, Date now)
{
    for (const auto& room : _rooms) {
        // IsAnybodyPlaying() is also true while members look at their results. They may do so for minutes, so their
        // room is skipped.
        if (!room->TakesStrangers() || room->Phase != RoomPhase::Waiting || room->IsAnybodyPlaying()
            || room->Info.RoomId != roomId || room->Info.EventId != eventId)
            continue;
        std::set<std::int64_t> expected = ExpectedIn(*room, now);
        if (expected.empty())
            continue; // the room is closed, because nobody is in it or has a token for it
        expected.insert(userId);
        if (expected.size() <= Room::Places)
            return room;
    }
    return _rooms.emplace_back(std::make_shared<Room>(Room{.Info = {.RoomId = roomId, .EventId = eventId}}));
}

std::set<std::int64_t> Rooms::ExpectedIn(const Room& room, Date now) const
{
    std::set<std::int64_t> expected;
    for (const Room::Member& member : room.Members)
        expected.insert(member.User.Id);
    for (const auto& [hash, ticket] : _tickets)
        if (ticket.RoomToJoin.get() == &room && now <= ticket.Expires)
            expected.insert(ticket.UserId);
    return expected;
}

std::shared_ptr<Room> Rooms::OpenPrivate(PrivateRoomInfo info)
{
    do
        info.Key = RandomDigits(KeyLength);
    while (std::ranges::any_of(_rooms, [&](const auto& room) { return room->Info.Key == info.Key; }));
    return _rooms.emplace_back(std::make_shared<Room>(Room{.Info = std::move(info)}));
}

std::shared_ptr<Room> Rooms::FindPrivate(const std::string& key, Date now) const
{
    for (const auto& room : _rooms)
        if (!key.empty() && room->Info.Key == key && !ExpectedIn(*room, now).empty())
            return room;
    return nullptr;
}

std::shared_ptr<Room> Rooms::RoomOf(const HubConnection& connection) const
{
    for (const auto& room : _rooms)
        for (const Room::Member& member : room->Members)
            if (member.Connection.get() == &connection)
                return room;
    return nullptr;
}

std::shared_ptr<HubConnection> Rooms::ConnectionOf(std::int64_t userId) const
{
    for (const auto& room : _rooms)
        for (const Room::Member& member : room->Members)
            if (member.User.Id == userId && member.Connection)
                return member.Connection;
    return nullptr;
}

std::shared_ptr<Room> Rooms::PlayingIn(std::int64_t userId, std::int64_t playId) const
{
    for (const auto& room : _rooms) {
        const Room::Member* member = room->Find(userId);
        if (member && member->Connection && member->Live.PlayId == playId)
            return room;
    }
    return nullptr;
}

Bytes Rooms::IssueToken(std::int64_t userId, JoinMethod method, std::shared_ptr<Room> room, Date now)
{
    std::erase_if(_tickets, [&](const auto& entry) { return entry.second.UserId == userId; });
    Bytes token = SecureRandom(TokenLength);
    _tickets[Sha256(token)] = {userId, method, std::move(room), now.AddSeconds(TokenSeconds)};
    Tidy(now);
    return token;
}

std::optional<Rooms::Ticket> Rooms::Redeem(const Bytes& token, Date now)
{
    auto entry = _tickets.extract(Sha256(token));
    return entry && now <= entry.mapped().Expires ? std::optional(std::move(entry.mapped())) : std::nullopt;
}

void Rooms::RevokeTokens(const Room& room)
{
    std::erase_if(_tickets, [&](const auto& entry) { return entry.second.RoomToJoin.get() == &room; });
}

void Rooms::Tidy(Date now)
{
    std::erase_if(_tickets, [&](const auto& entry) { return entry.second.Expires < now; });
    std::erase_if(_rooms, [&](const auto& room) { return ExpectedIn(*room, now).empty(); });
}

} // namespace Server
