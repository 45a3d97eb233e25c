#include "server/players/ExchangeBook.h"

#include "core/Random.h"
#include "server/calls/Routes.h"
#include "server/players/ResetPeriod.h"
#include "server/residents/Resident.h"
#include "shared/helpers/Collections.h"

#include <limits>

namespace Server {
namespace {

// The table `exchanges` has a row for each offer that a user has bought. `latest` is the date of the last purchase, and
// `total` counts all purchases. `recent` counts the purchases towards the limit; it is out of date if the limit was
// reset after `latest`.
const Service exchangeBookTables([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS exchanges (user INTEGER, offer INTEGER, recent INTEGER, total INTEGER, "
                  "latest INTEGER, PRIMARY KEY (user, offer));"
                  "CREATE INDEX IF NOT EXISTS exchanges_of_offer ON exchanges (offer)");
});

int CappedCount(std::int64_t count)
{
    return static_cast<int>(std::min<std::int64_t>(count, std::numeric_limits<int>::max()));
}

// Makes up how many votes the residents have cast for a candidate. In a week, all residents together cast fewer votes
// than one player can. So a player who votes each week can change the result.
std::int64_t VotesByResidents(const ExchangeItemMaster* candidate, Date now)
{
    constexpr float MostPerWeek = 0.03f;
    const double days = (std::min(now, candidate->EndDate) - candidate->StartDate).TotalDays();
    const double weeks = std::max(days, 0.0) / 7;
    std::int64_t votes = 0;
    for (const Resident& resident : Resident::All()) {
        Random random((static_cast<std::uint64_t>(resident.Number) << 32) ^ candidate->Id);
        const float pace = random.Float(0, MostPerWeek);
        // A resident votes at most 0.03 times a week. Without the added random number from 0 to 1, the first vote would
        // only come after 33 weeks.
        votes += static_cast<std::int64_t>(pace * weeks + random.Float());
    }
    return votes;
}

} // namespace

ExchangeItemModel::Counts ExchangeBook::Counts() const
{
    ExchangeItemModel::Counts counts;
    for (const auto& [offerId, recent, latest] : _call.Store().Select<int, int, Date>(
             "SELECT offer, recent, latest FROM exchanges WHERE user = ? ORDER BY offer", {_call.UserId()})) {
        const ExchangeItemMaster* offer = ExchangeItemMaster::GetOrDefault(offerId);
        // `recent` only applies if the last purchase was made in the offer's present turn, and after the latest reset
        // of the limit. Otherwise, the count begins at 0 again.
        if (offer && offer->IsValidTerm(latest)
            && PeriodOfLimit(offer->ResetType, offer->ResetValue, offer->StartDate, _call.Now()).Includes(latest))
            counts[offerId] = recent;
    }
    return counts;
}

ExchangeItemModel::Counts ExchangeBook::Votes() const
{
    ExchangeItemModel::Counts votes;
    for (const ExchangeItemMaster* candidate :
         ExchangeItemMaster::Where([](const ExchangeItemMaster* item) { return item->Exchange()->IsPollingPlace; })) {
        const std::int64_t byPlayers =
            *_call.Store().Find<std::int64_t>("SELECT sum(total) FROM exchanges WHERE offer = ?", {candidate->Id});
        votes[candidate->Id] = CappedCount(byPlayers + VotesByResidents(candidate, _call.Now()));
    }
    return votes;
}

void ExchangeBook::Enter(const ExchangeItemMaster* offer, int count)
{
    const int recent = CappedCount(std::int64_t{count} + Orvel::Extensions::GetOrDefault(Counts(), offer->Id));
    _call.Store().Run("INSERT INTO exchanges VALUES (?, ?, ?, ?, ?) ON CONFLICT (user, offer) DO UPDATE "
                      "SET recent = excluded.recent, total = total + excluded.total, latest = excluded.latest",
                      {_call.UserId(), offer->Id, recent, count, _call.Now()});
}

} // namespace Server
