#pragma once

#include "shared/objects/Reward.h"
#include "tools/pack/SourceTable.h"

namespace Packer {

// Returns why the reward cannot be given or shown, such as "names CardMaster 7, which does not exist". Empty when the
// reward is fine.
std::string FaultOf(const Shared::Objects::Reward& reward, const SourceTables& tables);

} // namespace Packer
