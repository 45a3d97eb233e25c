#include "server/players/Passes.h"

#include "core/RecordTable.h"
#include "server/calls/Call.h"

namespace Server {

const RecordTable<Passes>& Passes::Describe()
{
    static const RecordTable<Passes> table{
        "Passes",
        {0, "Ends", &Passes::Ends},
        {1, "Purchases", &Passes::Purchases},
        {2, "PaidBonuses", &Passes::PaidBonuses},
    };
    return table;
}

std::optional<Date> Passes::EndOf(int subscriptionId) const
{
    const Date* end = Ends.Find(subscriptionId);
    return end ? std::optional(*end) : std::nullopt;
}

bool Passes::IsRunning(Call& call, int subscriptionId)
{
    return call.Record<Passes>().EndOf(subscriptionId) > call.Now();
}

void Passes::Extend(Call& call, int subscriptionId, int days)
{
    const Date end = call.Record<Passes>().EndOf(subscriptionId).value_or(Date());
    ExtendTo(call, subscriptionId, std::max(end, call.Now()).AddDays(days));
}

void Passes::ExtendTo(Call& call, int subscriptionId, Date end)
{
    Date& present = call.Record<Passes>().Ends[subscriptionId];
    present = std::max(present, end);
    // Updates Player::LivePassExpireAt, so that the shared rules see the new end within this same call.
    call.ActAs(call.UserId());
}

} // namespace Server
