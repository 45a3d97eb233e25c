#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventData.h"

namespace Shared::Services {

// Calls for bingo events. GetBingoCardAsync returns the player's card, and UpdateBingoCardAsync replaces the card by a
// new one.
struct IEventBingoService {
    static constexpr Method<BingoModel(int eventId)> GetBingoCardAsync{"IEventBingoService/GetBingoCardAsync"};
    static constexpr Method<BingoModel(int eventId)> UpdateBingoCardAsync{"IEventBingoService/UpdateBingoCardAsync"};
};

using EventBingoServiceClient = IEventBingoService;

} // namespace Shared::Services
