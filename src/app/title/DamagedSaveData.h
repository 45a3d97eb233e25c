#pragma once

#include "engine/tasks/Task.h"

// Helps players whose save data cannot be read. They cannot log in either, because the token of the account is part of
// the save data.
namespace DamagedSaveData {

// If damaged save data has been moved aside, tells the player and offers to enter a transfer code. Otherwise does
// nothing. See Preferences::SetAside().
Task<> OfferTransferCodeAsync();
// For save data that can only be read in part. Asks the player whether to move all of it aside and to start with new
// data.
Task<> OfferToSetAsideAsync();

} // namespace DamagedSaveData
