#include "server/calls/Routes.h"
#include "server/players/Passes.h"
#include "shared/api/IPurchaseService.h"
#include "shared/consts/Consts.h"

namespace Server {

using namespace Shared::Services;

namespace {

int AgeOn(Date day, Date birth)
{
    const bool hadBirthday = std::pair(day.Month(), day.Day()) >= std::pair(birth.Month(), birth.Day());
    return day.Year() - birth.Year() - (hadBirthday ? 0 : 1);
}

ChargeResponse SendDateOfBirth(Call& call, Date dateOfBirth)
{
    const Date birth = dateOfBirth.StartOfDay();
    Require(!call.Store().Find<Date>("SELECT born FROM births WHERE user = ?", {call.UserId()}),
            ApiStatusCode::LimitExceed);
    Require(birth.Year() >= EarliestYearOfBirth && birth <= call.Now(), ApiStatusCode::TermsNotValid);
    call.Store().Run("INSERT INTO births VALUES (?, ?)", {call.UserId(), birth});

    // Nobody can buy before they have told their age.
    return {.Age = AgeOn(call.Now(), birth), .ChargeThisMonth = 0};
}

// Nothing sells subscriptions yet, so a receipt cannot be honoured.
OrderedMap<int, SubscriptionResponse> GetOrUpdateSubscriptionLimit(Call& call,
                                                                   const std::optional<std::string>& receipt)
{
    if (receipt)
        RefuseAsNotBuilt("IPurchaseService/GetOrUpdateSubscriptionLimitAsync with a receipt");
    OrderedMap<int, SubscriptionResponse> subscriptions;
    for (const auto& [id, end] : call.Record<Passes>().Ends)
        subscriptions[id] = {.ExpireAt = end};
    return subscriptions;
}

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS births (user INTEGER PRIMARY KEY, born INTEGER)");
    routes.On(IPurchaseService::SendDateOfBirthAsync, SendDateOfBirth);
    routes.On(IPurchaseService::GetOrUpdateSubscriptionLimitAsync, GetOrUpdateSubscriptionLimit);
    routes.ForVeterans([](Call& call) { Passes::Extend(call, Shared::Consts::PurchaseConsts::R2XPassId, 30); });
});

} // namespace

} // namespace Server
