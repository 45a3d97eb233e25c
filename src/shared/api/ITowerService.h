#pragma once

#include "shared/api/Method.h"
#include "shared/objects/ClearInfo.h"
#include "shared/objects/Inventory.h"
#include "shared/services/LiveRecords.h"

namespace Shared::Services {

// Starts and finishes the lives in towers, and stores the player's deck for each tower.
struct ITowerService {
    static constexpr Method<OrderedMap<int, int>()> GetStatusAsync{"ITowerService/GetStatusAsync"};
    static constexpr Method<OrderedMap<int, int>(int towerId)> GetHighScoresAsync{"ITowerService/GetHighScoresAsync"};
    static constexpr Method<std::int64_t(TowerStartRequest request)> StartAsync{"ITowerService/StartAsync",
                                                                                UseRequestToken};
    static constexpr Method<std::tuple<Objects::Inventory, std::shared_ptr<Objects::ClearInfo>>(
        LiveFinishRequest request)>
        FinishAsync2{"ITowerService/FinishAsync2", UseRequestToken};
    static constexpr Method<std::vector<int>(int towerId)> GetDeckContentAsync{"ITowerService/GetDeckContentAsync"};
    static constexpr Method<void(int towerId, std::vector<int> cardIds)> ModifyDeckContentAsync{
        "ITowerService/ModifyDeckContentAsync"};
};

using TowerServiceClient = ITowerService;

} // namespace Shared::Services
