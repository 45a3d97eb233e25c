#pragma once

#include "shared/api/Method.h"
#include "shared/objects/Inventory.h"

namespace Shared::Services {

// Buys offers of exchange shops. Some shops are polls, in which each offer is a candidate. GetPollingNumberAsync
// returns the numbers of votes.
struct IExchangeService {
    static constexpr Method<OrderedMap<int, int>()> GetLimitExchangeCountAsync{
        "IExchangeService/GetLimitExchangeCountAsync"};
    static constexpr Method<Objects::Inventory(int exchangeItemId, int exchangeCount)> ExchangeAsync{
        "IExchangeService/ExchangeAsync"};
    static constexpr Method<OrderedMap<int, int>()> GetPollingNumberAsync{"IExchangeService/GetPollingNumberAsync"};
};

using ExchangeServiceClient = IExchangeService;

} // namespace Shared::Services
