#include "server/players/PresentBox.h"

#include "server/calls/Routes.h"

namespace Server {

namespace {

constexpr const char* SurplusMessage = "道具已達持有上限，先放在這裡。";

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS presents (id INTEGER PRIMARY KEY AUTOINCREMENT, user INTEGER, "
                  "message TEXT, category INTEGER, reward INTEGER, amount INTEGER, created INTEGER, received INTEGER);"
                  "CREATE INDEX IF NOT EXISTS presents_of_user ON presents (user)");
});

} // namespace

std::int64_t PresentBox::Put(const Shared::Objects::Reward& reward, std::string_view message, Date due)
{
    return _call.Store().Insert("INSERT INTO presents (user, message, category, reward, amount, created) "
                                "VALUES (?, ?, ?, ?, ?, ?)",
                                {_call.UserId(), message, reward.Category, reward.Id, reward.Num, due});
}

void PresentBox::PutSurplus(const Shared::Objects::Reward& reward)
{
    Put(reward, SurplusMessage, _call.Now());
}

int PresentBox::UnclaimedCount() const
{
    return *_call.Store().Find<int>(
        "SELECT count(*) FROM presents WHERE user = ? AND received IS NULL AND created <= ?",
        {_call.UserId(), _call.Now()});
}

std::vector<Shared::Objects::Present> PresentBox::List(Date claimedSince) const
{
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
