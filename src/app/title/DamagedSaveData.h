#pragma once

#include "engine/tasks/Task.h"

// For the title screen, when the save data on this device cannot be read. The save data also contains the token of the
// account.
namespace DamagedSaveData {

// If damaged save data has been moved aside, tells the player and offers to enter a transfer code. Otherwise does
// nothing. See Preferences::SetAside().
Task<> OfferTransferCodeAsync();
// For save data that can only be read in part. Asks the player whether to move all of it aside and to start with new
// data.
Task<> OfferToSetAsideAsync();

} // namespace DamagedSaveData
