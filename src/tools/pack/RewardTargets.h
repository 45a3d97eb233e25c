#pragma once

#include "shared/objects/Reward.h"
#include "tools/pack/SourceTable.h"

namespace Packer {

// What keeps a reward from being given or shown, such as "names CardMaster 7, which does not exist". Empty when all is
// well.
std::string FaultOf(const Shared::Objects::Reward& reward, const SourceTables& tables);

} // namespace Packer
