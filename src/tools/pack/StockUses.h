#pragma once

#include <map>

#include "tools/pack/SourceTable.h"

namespace Packer {

// Returns until when players can spend each stock, on gachas, exchanges, quests, limit breaks or stacking. Offers that
// a player can use up for good are ignored, such as an exchange that is limited to five times.
std::map<int, Date> LastUses(const SourceTables& tables);

} // namespace Packer
