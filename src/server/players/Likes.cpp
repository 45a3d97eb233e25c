#include "server/players/Likes.h"

#include "master/system/GameDay.h"
#include "server/calls/Routes.h"
#include "server/players/Accounts.h"
#include "server/players/Profiles.h"
#include "server/services/HomeContent.h"
#include "shared/helpers/CommonValueType.h"

namespace Server {

using namespace Shared::Services;

namespace {

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS likes (id INTEGER PRIMARY KEY, sender INTEGER, target INTEGER, "
                  "at INTEGER, seen INTEGER DEFAULT 0);"
                  "CREATE INDEX IF NOT EXISTS likes_of_sender ON likes (sender, at);"
                  "CREATE INDEX IF NOT EXISTS likes_of_target ON likes (target, seen)");
});

} // namespace

LikeAvailable Likes::Availability(std::int64_t targetUserId) const
{
    if (targetUserId == _call.UserId())
        return LikeAvailable::None;
    const RunningPeriod today = GameDayUntil(_call.Now());
    if (_call.Store().Find<int>("SELECT 1 FROM likes WHERE sender = ? AND at BETWEEN ? AND ? AND target = ?",
                                {_call.UserId(), today.Start, today.Now, targetUserId}))
        return LikeAvailable::IsAlreadyLike;
    return SentToday() < ServerContent<HomeContent>().LikesPerDay ? LikeAvailable::Available
                                                                  : LikeAvailable::IsCountLimit;
}

void Likes::Send(std::int64_t targetUserId)
{
    Require(Accounts(_call.Store()).Exists(targetUserId), ApiStatusCode::PlayerDataNotFound);
    const LikeAvailable availability = Availability(targetUserId);
    Require(availability != LikeAvailable::None, ApiStatusCode::BadRequest);
    Require(availability == LikeAvailable::Available, ApiStatusCode::DailyLimitExceed);
    _call.Store().Run("INSERT INTO likes (sender, target, at) VALUES (?, ?, ?)",
                      {_call.UserId(), targetUserId, _call.Now()});
}

void Likes::Enter(std::int64_t sender, Date at)
{
    _call.Store().Run("INSERT INTO likes (sender, target, at) SELECT ?1, ?2, ?3 WHERE NOT EXISTS "
                      "(SELECT 1 FROM likes WHERE target = ?2 AND at = ?3)",
                      {sender, _call.UserId(), at});
}

LikeResponse Likes::Show()
{
    Database& store = _call.Store();
    LikeResponse response{
        .LikeReceivedCount = *store.Find<int>("SELECT count(*) FROM likes WHERE target = ?", {_call.UserId()}),
        .TodayLikedCount = SentToday(),
    };
    const auto list = [&](Sql newest, bool received) {
        const int count = CommonValueTypeExtensions::GetValue(CommonValueType::LikeEachTakeCount);
        for (const auto& [other, at] : store.Select<std::int64_t, Date>(newest, {_call.UserId(), count}))
            response.Likes.push_back({PublicProfile(_call, other), received, at});
    };
    list("SELECT sender, at FROM likes WHERE target = ? ORDER BY id DESC LIMIT ?", true);
    list("SELECT target, at FROM likes WHERE sender = ? ORDER BY id DESC LIMIT ?", false);

    store.Run("UPDATE likes SET seen = 1 WHERE target = ? AND seen = 0", {_call.UserId()});
    return response;
}

int Likes::UnseenCount() const
{
    return *_call.Store().Find<int>("SELECT count(*) FROM likes WHERE target = ? AND seen = 0", {_call.UserId()});
}

int Likes::SentToday() const
{
    const RunningPeriod today = GameDayUntil(_call.Now());
    return *_call.Store().Find<int>("SELECT count(*) FROM likes WHERE sender = ? AND at BETWEEN ? AND ?",
                                    {_call.UserId(), today.Start, today.Now});
}

} // namespace Server
