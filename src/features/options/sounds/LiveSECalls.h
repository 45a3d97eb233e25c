#pragma once

#include "shared/objects/LiveSE.h"

// The server calls for the presets and packs of hit sounds. Each returns false when the server has refused, after the
// player has been told why. Otherwise Player::Data is updated as well, unless the call has only stored a preset that is
// not played in lives.
namespace LiveSECalls {

Task<bool> StorePresetAsync(Shared::Objects::LiveSE preset);
// Makes this the preset that is played in lives.
Task<bool> ActivateAsync(Shared::Objects::LiveSE preset);
Task<bool> BuyPackAsync(int packId);

} // namespace LiveSECalls
