#pragma once

#include "core/FunctionRef.h"
#include "core/OrderedMap.h"
#include "master/music/ChartMaster.h"
#include "shared/objects/ClearInfo.h"

#include <map>

// By chart id.
using ClearInfoMap = OrderedMap<int, std::shared_ptr<Shared::Objects::ClearInfo>>;
using ClearCounts = std::map<ChartDifficulty, int>;

// The charts whose result counts, by difficulty. Those that the tables lack are left out.
ClearCounts CountCharts(const ClearInfoMap& clearInfos, FunctionRef<bool(const Shared::Objects::ClearInfo&)> counts);
