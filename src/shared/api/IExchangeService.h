#pragma once

#include "shared/api/Method.h"
#include "shared/objects/Inventory.h"

namespace Shared::Services {

// Buys offers of exchange shops. In some shops, players vote: each offer is a candidate, and buying it is a vote.
// GetPollingNumberAsync returns how many votes each candidate has.
struct IExchangeService {
    static constexpr Method<OrderedMap<int, int>()> GetLimitExchangeCountAsync{
        "IExchangeService/GetLimitExchangeCountAsync"};
    static constexpr Method<Objects::Inventory(int exchangeItemId, int exchangeCount)> ExchangeAsync{
        "IExchangeService/ExchangeAsync"};
    static constexpr Method<OrderedMap<int, int>()> GetPollingNumberAsync{"IExchangeService/GetPollingNumberAsync"};
};

using ExchangeServiceClient = IExchangeService;

} // namespace Shared::Services
