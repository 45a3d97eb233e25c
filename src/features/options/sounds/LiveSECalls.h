#pragma once

#include "shared/objects/LiveSE.h"

// What the screens of the hit sounds ask of the server. Each gives false when that has refused and the player has
// read why; otherwise the player's record follows.
namespace LiveSECalls {

Task<bool> StorePresetAsync(Shared::Objects::LiveSE preset);
// Makes it the one that lives play.
Task<bool> ActivateAsync(Shared::Objects::LiveSE preset);
Task<bool> BuyPackAsync(int packId);

} // namespace LiveSECalls
