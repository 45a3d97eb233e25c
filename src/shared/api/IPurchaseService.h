#pragma once

#include "shared/api/Method.h"
#include "shared/services/PurchaseRecords.h"

namespace Shared::Services {

inline constexpr int EarliestYearOfBirth = 1903;

// Sells products and subscriptions for real money. The player's age limits how much may be spent.
struct IPurchaseService {
    static constexpr Method<PurchaseItems()> GetListAsync{"IPurchaseService/GetListAsync"};
    static constexpr Method<ChargeResponse(Date dateOfBirth)> SendDateOfBirthAsync{
        "IPurchaseService/SendDateOfBirthAsync"};
    static constexpr Method<ConsumablePurchaseResponse(std::string receipt)> PurchaseConsumableAsync{
        "IPurchaseService/PurchaseConsumableAsync", UseRequestToken};
    static constexpr Method<OrderedMap<int, SubscriptionResponse>(std::optional<std::string> receipt)>
        GetOrUpdateSubscriptionLimitAsync{"IPurchaseService/GetOrUpdateSubscriptionLimitAsync"};
};

using PurchaseServiceClient = IPurchaseService;

} // namespace Shared::Services
