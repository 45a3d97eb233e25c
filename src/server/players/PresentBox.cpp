#include "server/players/PresentBox.h"

#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "server/calls/Routes.h"

namespace Server {

using Shared::Objects::Present;
using Shared::Objects::Reward;

namespace {

constexpr const char* SurplusMessage = "道具已達持有上限，先放在這裡。";

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS presents (id INTEGER PRIMARY KEY AUTOINCREMENT, user INTEGER, "
                  "message TEXT, category INTEGER, reward INTEGER, amount INTEGER, created INTEGER, received INTEGER);"
                  "CREATE INDEX IF NOT EXISTS presents_of_user ON presents (user)");
    routes.Migration("2026-12-27 when presents were put", "ALTER TABLE presents ADD COLUMN put INTEGER DEFAULT 0");
    routes.Migration(
        "2026-12-28 surplus of one thing waits as one present",
        "CREATE TEMP TABLE surplus AS SELECT id, min(id) OVER thing AS first, sum(amount) OVER thing AS total, "
        "max(created) OVER thing AS latest FROM presents "
        "WHERE received IS NULL AND message = '道具已達持有上限，先放在這裡。' "
        "WINDOW thing AS (PARTITION BY user, category, reward);"
        "DELETE FROM surplus WHERE total > 2000000000;"
        "UPDATE presents SET (amount, created, put) = (SELECT total, latest, latest FROM surplus "
        "WHERE surplus.id = presents.id) WHERE id IN (SELECT first FROM surplus);"
        "DELETE FROM presents WHERE id IN (SELECT id FROM surplus WHERE id <> first);"
        "DROP TABLE surplus");
});

// Whether the master tables have the thing that the present brings. If not, the present stays in the box, but is not
// shown, because an update may bring the thing back.
bool IsKnown(const Reward& reward)
{
    switch (reward.Category) {
    case RewardCategory::Stock:
        return StockMaster::GetOrDefault(reward.Id) != nullptr;
    case RewardCategory::Card:
    case RewardCategory::DuplicateCard:
        return CardMaster::GetOrDefault(reward.Id) != nullptr;
    case RewardCategory::ClubItem:
        return ClubItemMaster::GetOrDefault(reward.Id) != nullptr;
    case RewardCategory::Music:
    case RewardCategory::Movie:
        return MusicMaster::GetOrDefault(reward.Id) != nullptr;
    case RewardCategory::Stamp:
        return StampMaster::GetOrDefault(reward.Id) != nullptr;
    case RewardCategory::Honor:
        return HonorMaster::GetOrDefault(reward.Id) != nullptr;
    case RewardCategory::Episode:
        return true;
    }
    return false;
}

// If the clock ran ahead when a present was put into the box, its date can lie in the future. Sets such dates to now,
// so that the presents can be claimed. Presents that were meant to arrive later keep their date.
void CorrectFutureDates(Call& call)
{
    call.Store().Run("UPDATE presents SET created = ?1 WHERE user = ?2 AND created > ?1 AND created <= put",
                     {call.Now(), call.UserId()});
}

} // namespace

std::int64_t PresentBox::Put(const Reward& reward, std::string_view message, Date due)
{
    return _call.Store().Insert("INSERT INTO presents (user, message, category, reward, amount, created, put) "
                                "VALUES (?, ?, ?, ?, ?, ?, ?)",
                                {_call.UserId(), message, reward.Category, reward.Id, reward.Num, due, _call.Now()});
}

void PresentBox::PutSurplus(const Reward& reward)
{
    // If an unclaimed present already holds surplus items of this kind, adds the items to it. Otherwise a player who
    // has no room for more of these items would get a new present after each live.
    const int added = _call.Store().Run(
        "UPDATE presents SET amount = amount + ?1, created = ?2, put = ?2 WHERE id = (SELECT id FROM presents WHERE "
        "user = ?3 AND received IS NULL AND message = ?4 AND category = ?5 AND reward = ?6 AND amount <= ?7 LIMIT 1)",
        {reward.Num, _call.Now(), _call.UserId(), SurplusMessage, reward.Category, reward.Id,
         std::numeric_limits<int>::max() - reward.Num});
    if (added == 0)
        Put(reward, SurplusMessage, _call.Now());
}

int PresentBox::UnclaimedCount() const
{
    CorrectFutureDates(_call);
    return std::ranges::count_if(
        _call.Store().Select<RewardCategory, int>(
            "SELECT category, reward FROM presents WHERE user = ? AND received IS NULL AND created <= ?",
            {_call.UserId(), _call.Now()}),
        [](const auto& row) { return IsKnown({std::get<0>(row), std::get<1>(row)}); });
}

std::vector<Present> PresentBox::List(Date claimedSince) const
{
    CorrectFutureDates(_call);
    std::vector<Present> presents;
    for (const auto& [id, message, category, rewardId, amount, created, isClaimed, claimedAt] :
         _call.Store().Select<std::int64_t, std::string, RewardCategory, int, int, Date, bool, Date>(
             "SELECT id, message, category, reward, amount, created, received IS NOT NULL, received FROM presents "
             "WHERE user = ? AND (received IS NULL OR received >= ?) ORDER BY created, id",
             {_call.UserId(), claimedSince})) {
        if (const Reward reward{category, rewardId, amount}; IsKnown(reward))
            presents.push_back({id, message, reward, created, isClaimed ? std::optional(claimedAt) : std::nullopt});
    }
    return presents;
}

std::vector<Present> PresentBox::MarkClaimed(Present present, int amount)
{
    Present rest = present;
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
