#include "server/players/PresentBox.h"

#include "server/calls/Routes.h"

namespace Server {

namespace {

constexpr const char* SurplusMessage = "道具已達持有上限，先放在這裡。";

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS presents (id INTEGER PRIMARY KEY AUTOINCREMENT, user INTEGER, "
                  "message TEXT, category INTEGER, reward INTEGER, amount INTEGER, created INTEGER, received INTEGER);"
                  "CREATE INDEX IF NOT EXISTS presents_of_user ON presents (user)");
    routes.Migration("2026-12-27 when presents were put", "ALTER TABLE presents ADD COLUMN put INTEGER DEFAULT 0");
});

// What was due when it was put is there now, also when the clock ran ahead at that time.
void BringBackFromTheFuture(Call& call)
{
    call.Store().Run("UPDATE presents SET created = ?1 WHERE user = ?2 AND created > ?1 AND created <= put",
                     {call.Now(), call.UserId()});
}

} // namespace

std::int64_t PresentBox::Put(const Shared::Objects::Reward& reward, std::string_view message, Date due)
{
    return _call.Store().Insert("INSERT INTO presents (user, message, category, reward, amount, created, put) "
                                "VALUES (?, ?, ?, ?, ?, ?, ?)",
                                {_call.UserId(), message, reward.Category, reward.Id, reward.Num, due, _call.Now()});
}

void PresentBox::PutSurplus(const Shared::Objects::Reward& reward)
{
    Put(reward, SurplusMessage, _call.Now());
}

int PresentBox::UnclaimedCount() const
{
    BringBackFromTheFuture(_call);
    return *_call.Store().Find<int>(
        "SELECT count(*) FROM presents WHERE user = ? AND received IS NULL AND created <= ?",
        {_call.UserId(), _call.Now()});
}

std::vector<Shared::Objects::Present> PresentBox::List(Date claimedSince) const
{
    BringBackFromTheFuture(_call);
    std::vector<Shared::Objects::Present> presents;
    for (const auto& [id, message, category, rewardId, amount, created, isClaimed, claimedAt] :
         _call.Store().Select<std::int64_t, std::string, RewardCategory, int, int, Date, bool, Date>(
             "SELECT id, message, category, reward, amount, created, received IS NOT NULL, received FROM presents "
             "WHERE user = ? AND (received IS NULL OR received >= ?) ORDER BY created, id",
             {_call.UserId(), claimedSince})) {
        presents.push_back(
            {id, message, {category, rewardId, amount}, created, isClaimed ? std::optional(claimedAt) : std::nullopt});
    }
    return presents;
}

std::vector<Shared::Objects::Present> PresentBox::MarkClaimed(Shared::Objects::Present present, int amount)
{
    Shared::Objects::Present rest = present;
    rest.Reward.Num -= amount;
    present.Reward.Num = amount;
    present.ReceivedAt = _call.Now();
    _call.Store().Run("UPDATE presents SET amount = ?, received = ? WHERE id = ? AND user = ?",
                      {amount, _call.Now(), present.Id, _call.UserId()});
    if (rest.Reward.Num <= 0)
        return {present};
    rest.Id = Put(rest.Reward, rest.Message, rest.CreatedAt);
    return {present, rest};
}

} // namespace Server
