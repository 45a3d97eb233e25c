#pragma once

#include "shared/api/Method.h"
#include "shared/services/ProgressRecords.h"

namespace Shared::Services {

struct ICharacterService {
    static constexpr Method<UpgradeParameterResponse(int characterId, int index, OrderedMap<int, int> usedStocks)>
        UpgradeParameterAsync{"ICharacterService/UpgradeParameterAsync"};
    static constexpr Method<void(int characterId, int cardId)> ChangeClothesAsync{
        "ICharacterService/ChangeClothesAsync"};
    static constexpr Method<void(int clothId)> PurchaseClothAsync{"ICharacterService/PurchaseClothAsync"};
};

using CharacterServiceClient = ICharacterService;

} // namespace Shared::Services
