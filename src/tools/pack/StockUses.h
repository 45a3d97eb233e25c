#pragma once

#include <map>

#include "tools/pack/SourceTable.h"

namespace Packer {

// Returns for each stock how long players can still spend it in a gacha, an exchange, a quest or the training of cards.
// An offer that a player can use up for good, such as an exchange that is limited to five times, does not count.
std::map<int, Date> LastUses(const SourceTables& tables);

} // namespace Packer
