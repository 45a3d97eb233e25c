#pragma once

#include "core/Enum.h"

// Common, Rare and Collabo have the same values as in StampCategory.
enum class StampTabCategory { Common, Rare, Collabo, Favorites, History };
const EnumTable& DescribeEnum(StampTabCategory);
