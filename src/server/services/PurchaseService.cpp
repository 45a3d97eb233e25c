#include "server/calls/Routes.h"
#include "shared/api/IPurchaseService.h"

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

// Nothing sells subscriptions yet, so nobody holds one, and a receipt cannot be honoured.
OrderedMap<int, SubscriptionResponse> GetOrUpdateSubscriptionLimit(Call&, const std::optional<std::string>& receipt)
{
    if (receipt)
        RefuseAsNotBuilt("IPurchaseService/GetOrUpdateSubscriptionLimitAsync with a receipt");
    return {};
}

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS births (user INTEGER PRIMARY KEY, born INTEGER)");
    routes.On(IPurchaseService::SendDateOfBirthAsync, SendDateOfBirth);
    routes.On(IPurchaseService::GetOrUpdateSubscriptionLimitAsync, GetOrUpdateSubscriptionLimit);
});

} // namespace

} // namespace Server
