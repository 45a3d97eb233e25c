#pragma once

#include "shared/objects/LiveSE.h"

// The server calls for the presets and packs of hit sounds. Each returns false when the server has refused, after the
// player has been told why. When a call succeeds, it also updates Player::Data. The only exception is storing a preset
// that is not played in lives, because Player::Data does not contain such presets.
namespace LiveSECalls {

Task<bool> StorePresetAsync(Shared::Objects::LiveSE preset);
// Makes this the preset that is played in lives.
Task<bool> ActivateAsync(Shared::Objects::LiveSE preset);
Task<bool> BuyPackAsync(int packId);

} // namespace LiveSECalls
