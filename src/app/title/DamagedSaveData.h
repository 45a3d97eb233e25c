#pragma once

#include "engine/tasks/Task.h"

// What the title says when the device's save data, and with it the key to the account, cannot be read.
namespace DamagedSaveData {

// If the data has been set aside: tells so, and offers the form for a transfer code.
Task<> OfferWaysOnAsync();
// For data of which a part cannot be read. It is set aside only if the player agrees.
Task<> OfferToSetAsideAsync();

} // namespace DamagedSaveData
