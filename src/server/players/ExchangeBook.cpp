#include "server/players/ExchangeBook.h"

#include "server/calls/Routes.h"
#include "server/players/ResetPeriod.h"
#include "shared/helpers/Collections.h"

#include <limits>

namespace Server {
namespace {

// `recent` counts within the period in which `latest` lies.
const Service exchangeBookTables([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS exchanges (user INTEGER, offer INTEGER, recent INTEGER, total INTEGER, "
                  "latest INTEGER, PRIMARY KEY (user, offer));"
                  "CREATE INDEX IF NOT EXISTS exchanges_of_offer ON exchanges (offer)");
});

int CappedCount(std::int64_t count)
{
    return static_cast<int>(std::min<std::int64_t>(count, std::numeric_limits<int>::max()));
}

} // namespace

ExchangeItemModel::Counts ExchangeBook::Counts() const
{
    ExchangeItemModel::Counts counts;
    for (const auto& [offerId, recent, latest] : _call.Store().Select<int, int, Date>(
             "SELECT offer, recent, latest FROM exchanges WHERE user = ? ORDER BY offer", {_call.UserId()})) {
        const ExchangeItemMaster* offer = ExchangeItemMaster::GetOrDefault(offerId);
        // What comes round is sold anew in each of its turns.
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
        votes[candidate->Id] = CappedCount(
            *_call.Store().Find<std::int64_t>("SELECT sum(total) FROM exchanges WHERE offer = ?", {candidate->Id}));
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
