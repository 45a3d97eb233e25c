#pragma once

#include "core/Enum.h"

// The first three have the same values as in StampCategory.
enum class StampTabCategory { Common, Rare, Collabo, Favorites, History };
const EnumTable& DescribeEnum(StampTabCategory);
