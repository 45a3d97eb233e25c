#pragma once

#include "engine/tasks/Task.h"

// What the title screen does when this device's save data cannot be read. The save data also holds the key to the
// account.
namespace DamagedSaveData {

// If the damaged data has been moved aside (Preferences::SetAside), tells the player, and offers to enter a transfer
// code. Otherwise does nothing.
Task<> OfferTransferCodeAsync();
// For save data of which only a part cannot be read. Asks the player whether to move all of it aside and to begin with
// new data.
Task<> OfferToSetAsideAsync();

} // namespace DamagedSaveData
