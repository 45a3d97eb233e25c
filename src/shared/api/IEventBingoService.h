#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventData.h"

namespace Shared::Services {

// Returns the player's card in a bingo event, or replaces it by a new one.
struct IEventBingoService {
    static constexpr Method<BingoModel(int eventId)> GetBingoCardAsync{"IEventBingoService/GetBingoCardAsync"};
    static constexpr Method<BingoModel(int eventId)> UpdateBingoCardAsync{"IEventBingoService/UpdateBingoCardAsync"};
};

using EventBingoServiceClient = IEventBingoService;

} // namespace Shared::Services
