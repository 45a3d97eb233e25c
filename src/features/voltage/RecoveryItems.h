#pragma once

#include "master/items/StockMaster.h"

// Returns the items that recover stamina, are not expired, and of which the player has at least one. They are in the
// order of the table.
std::vector<const StockMaster*> OwnedRecoveryItems();
