#include "server/players/Friends.h"

#include "master/characters/ExpMasters.h"
#include "server/calls/Routes.h"
#include "server/players/Accounts.h"
#include "server/players/Profiles.h"
#include "server/residents/Resident.h"
#include "shared/helpers/CommonValueType.h"
#include "shared/services/UserResponse.h"

namespace Server {

using Shared::Objects::FriendStatus;
using Shared::Services::ApiStatusCode;

namespace {

bool IsFriendship(FriendStatus status)
{
    return status == FriendStatus::Friend || status == FriendStatus::FavoriteFriend;
}

FriendStatus CounterpartOf(FriendStatus status)
{
    if (IsFriendship(status))
        return FriendStatus::Friend;
    return status == FriendStatus::Sent ? FriendStatus::Pending : FriendStatus::Sent;
}

// In `friends`, each pair of users has two rows, one for each direction: `status` tells what `other` is to `user`.
// `partings` has the users who have ended a friendship or a request, and with whom.
const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS friends (user INTEGER, other INTEGER, status INTEGER, since INTEGER, "
                  "PRIMARY KEY (user, other));"
                  "CREATE TABLE IF NOT EXISTS partings (user INTEGER, other INTEGER, PRIMARY KEY (user, other))");
});

} // namespace

Friends Friends::UpToDate(Call& call)
{
    Friends friends(call);
    friends.LetResidentsAccept();
    return friends;
}

std::vector<std::pair<std::int64_t, FriendStatus>> Friends::All() const
{
    std::vector<std::pair<std::int64_t, FriendStatus>> friends;
    for (const auto& [other, status] : _call.Store().Select<std::int64_t, FriendStatus>(
             "SELECT other, status FROM friends WHERE user = ? AND status IN (?, ?) ORDER BY other",
             {_call.UserId(), FriendStatus::Friend, FriendStatus::FavoriteFriend}))
        friends.emplace_back(other, status);
    return friends;
}

std::vector<std::tuple<std::int64_t, FriendStatus, Date>> Friends::WithRequests() const
{
    return _call.Store().Select<std::int64_t, FriendStatus, Date>(
        "SELECT other, status, since FROM friends WHERE user = ? ORDER BY other", {_call.UserId()});
}

FriendStatus Friends::StatusOf(std::int64_t other) const
{
    return _call.Store()
        .Find<FriendStatus>("SELECT status FROM friends WHERE user = ? AND other = ?", {_call.UserId(), other})
        .value_or(FriendStatus::None);
}

bool Friends::HasPartedFrom(std::int64_t other) const
{
    return StatusOf(other) == FriendStatus::None
           && _call.Store().Find<int>("SELECT 1 FROM partings WHERE user = ? AND other = ?", {_call.UserId(), other});
}

bool Friends::IsOpenTo(std::int64_t other) const
{
    return StatusOf(other) == FriendStatus::None
           && !_call.Record<PlayerSettings>().Hides(ProfileAccessType::FriendRequestAvailable)
           && HasRoomForFriend(_call.UserId()) && HasRoomForFriend(other);
}

void Friends::Request(std::int64_t other)
{
    Require(Accounts(_call.Store()).Exists(other), ApiStatusCode::PlayerDataNotFound);
    Require(other != _call.UserId(), ApiStatusCode::BadRequest);
    const FriendStatus status = StatusOf(other);
    if (status == FriendStatus::Pending)
        return Accept(other);

    Require(!IsFriendship(status), ApiStatusCode::FriendAlreadyAccepted);
    Require(status != FriendStatus::Sent, ApiStatusCode::FriendRequestAlreadySent);
    Require(!_call.RecordOf<PlayerSettings>(other).Hides(ProfileAccessType::FriendRequestAvailable),
            ApiStatusCode::FriendRequestDenied);
    Require(HasRoomForFriend(_call.UserId()) && HasRoomForRequest(_call.UserId(), FriendStatus::Sent),
            ApiStatusCode::MyFriendRequestSentLimitExceed);
    Require(HasRoomForFriend(other) && HasRoomForRequest(other, FriendStatus::Pending),
            ApiStatusCode::TargetFriendPendingLimitExceed);
    Set(other, FriendStatus::Sent);
}

void Friends::Accept(std::int64_t other)
{
    const FriendStatus status = StatusOf(other);
    Require(!IsFriendship(status), ApiStatusCode::FriendAlreadyAccepted);
    Require(status == FriendStatus::Pending, ApiStatusCode::FriendRequestIsNotRegistered);
    Require(HasRoomForFriend(_call.UserId()), ApiStatusCode::MyFriendLimitExceed);
    Require(HasRoomForFriend(other), ApiStatusCode::TargetFriendLimitExceed);
    Set(other, FriendStatus::Friend);
}

void Friends::Withdraw(std::int64_t other)
{
    const FriendStatus status = StatusOf(other);
    Require(!IsFriendship(status), ApiStatusCode::FriendAlreadyAccepted);
    Require(status != FriendStatus::None, ApiStatusCode::FriendRequestIsNotRegistered);
    Set(other, FriendStatus::None);
}

void Friends::Release(std::int64_t other)
{
    Require(IsFriendship(StatusOf(other)), ApiStatusCode::FriendNotFound);
    Set(other, FriendStatus::None);
}

void Friends::SetFavorite(std::int64_t other, bool isFavorite)
{
    Require(IsFriendship(StatusOf(other)), ApiStatusCode::FriendNotFound);
    _call.Store().Run("UPDATE friends SET status = ? WHERE user = ? AND other = ?",
                      {isFavorite ? FriendStatus::FavoriteFriend : FriendStatus::Friend, _call.UserId(), other});
}

void Friends::Set(std::int64_t other, FriendStatus status)
{
    Database& store = _call.Store();
    if (status == FriendStatus::None) {
        store.Run("DELETE FROM friends WHERE (user, other) IN (VALUES (?1, ?2), (?2, ?1))", {_call.UserId(), other});
        store.Run("INSERT OR IGNORE INTO partings VALUES (?, ?)", {_call.UserId(), other});
    } else
        store.Run("REPLACE INTO friends VALUES (?1, ?2, ?3, ?5), (?2, ?1, ?4, ?5)",
                  {_call.UserId(), other, status, CounterpartOf(status), _call.Now()});
}

// Lets residents accept the caller's requests after they have had enough time to think. This needs no timer: it is done
// before the friends are read, and players cannot tell when exactly a resident has accepted. A request with a date in
// the future was sent while the clock ran ahead, and is accepted at once.
void Friends::LetResidentsAccept()
{
    for (const auto& [other, status, since] : _call.Store().Select<std::int64_t, FriendStatus, Date>(
             "SELECT other, status, since FROM friends WHERE user = ?", {_call.UserId()})) {
        const Resident* resident = Resident::Find(_call, other);
        if (!resident || status != FriendStatus::Sent)
            continue;
        const bool isStillThinking = since <= _call.Now() && _call.Now() < since.AddSeconds(resident->AnswerSeconds);
        if (!isStillThinking && HasRoomForFriend(_call.UserId()) && HasRoomForFriend(other)) {
            Set(other, FriendStatus::Friend);
            _call.RecordOf<Shared::Services::UserResponse>(other).Profile->LastLoginAt = _call.Now();
        }
    }
}

bool Friends::HasRoomForFriend(std::int64_t userId) const
{
    const int level = _call.RecordOf<Shared::Services::UserResponse>(userId).Profile->Level.Value;
    return *_call.Store().Find<int>("SELECT count(*) FROM friends WHERE user = ? AND status IN (?, ?)",
                                    {userId, FriendStatus::Friend, FriendStatus::FavoriteFriend})
           < UserExpMaster::Get(level)->MaxFriendCount;
}

bool Friends::HasRoomForRequest(std::int64_t userId, FriendStatus direction) const
{
    return *_call.Store().Find<int>("SELECT count(*) FROM friends WHERE user = ? AND status = ?", {userId, direction})
           < CommonValueTypeExtensions::GetValue(CommonValueType::FriendRequestMaxCount);
}

} // namespace Server
