#pragma once

#include "shared/api/Method.h"
#include "shared/objects/Club.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/LiveSE.h"
#include "shared/services/ClubRecords.h"

namespace Shared::Services {

// Buys and arranges the items of the player's club. Also buys the sound effects for lives, and stores which of them the
// player uses.
struct IClubService {
    static constexpr Method<void(int deckId)> SetVisualDeckIdAsync{"IClubService/SetVisualDeckIdAsync"};
    static constexpr Method<void(int deckId)> SetEffectDeckIdAsync{"IClubService/SetEffectDeckIdAsync"};
    static constexpr Method<void(Objects::ClubDeck deck)> ModifyDeckContentAsync{"IClubService/ModifyDeckContentAsync"};
    static constexpr Method<void(int formationId)> ModifyFormationAsync{"IClubService/ModifyFormationAsync"};
    static constexpr Method<BuyClubItemResponse(int clubItemId)> BuyItemAsync{"IClubService/BuyItemAsync"};
    static constexpr Method<void(int clubItemId, ClubItemEffectType effectType)> SetEffectTypeAsync{
        "IClubService/SetEffectTypeAsync"};
    static constexpr Method<LiveSEResponse()> GetLiveSEInfoAsync{"IClubService/GetLiveSEInfoAsync"};
    static constexpr Method<void(int presetId)> SetLiveSEAsync{"IClubService/SetLiveSEAsync"};
    static constexpr Method<Objects::Inventory(int packId)> BuyLiveSEAsync{"IClubService/BuyLiveSEAsync"};
    static constexpr Method<void(Objects::LiveSE liveSE)> SetLiveSEPresetAsync{"IClubService/SetLiveSEPresetAsync"};
};

using ClubServiceClient = IClubService;

} // namespace Shared::Services
