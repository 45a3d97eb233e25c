#pragma once

#include <map>

#include "tools/pack/SourceTable.h"

namespace Packer {

// Until when draws, exchanges, quests and training take each stock. What a player can use up for good before that does
// not count.
std::map<int, Date> LastUses(const SourceTables& tables);

} // namespace Packer
