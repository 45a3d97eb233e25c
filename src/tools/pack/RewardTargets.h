#pragma once

#include "shared/objects/Reward.h"
#include "tools/pack/SourceTable.h"

namespace Packer {

// Returns what is wrong with the reward, such as "names CardMaster 7, which does not exist". Empty when the game can
// give and show it.
std::string FaultOf(const Shared::Objects::Reward& reward, const SourceTables& tables);

} // namespace Packer
