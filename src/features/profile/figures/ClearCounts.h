#pragma once

#include "core/FunctionRef.h"
#include "core/OrderedMap.h"
#include "master/music/ChartMaster.h"
#include "shared/objects/ClearInfo.h"

#include <map>

// A player's results, by chart id.
using ClearInfoMap = OrderedMap<int, std::shared_ptr<Shared::Objects::ClearInfo>>;
using ClearCounts = std::map<ChartDifficulty, int>;

// Returns the number of results for which `counts` returns true, separately for each difficulty. Charts that are not in
// the tables are ignored.
ClearCounts CountCharts(const ClearInfoMap& clearInfos, FunctionRef<bool(const Shared::Objects::ClearInfo&)> counts);
