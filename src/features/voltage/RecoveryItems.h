#pragma once

#include "master/items/StockMaster.h"

// Those of which the player has at least one, in the order of the table.
std::vector<const StockMaster*> OwnedRecoveryItems();
