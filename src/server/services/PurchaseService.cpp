#include "server/calls/Routes.h"
#include "shared/api/IPurchaseService.h"

namespace Server {

using namespace Shared::Services;

namespace {

// Nothing sells subscriptions yet, so nobody holds one, and a receipt cannot be honoured.
OrderedMap<int, SubscriptionResponse> GetOrUpdateSubscriptionLimit(Call&, const std::optional<std::string>& receipt)
{
    if (receipt)
        RefuseAsNotBuilt("IPurchaseService/GetOrUpdateSubscriptionLimitAsync with a receipt");
    return {};
}

const Service service([](Routes& routes) {
    routes.On(IPurchaseService::GetOrUpdateSubscriptionLimitAsync, GetOrUpdateSubscriptionLimit);
});

} // namespace

} // namespace Server
