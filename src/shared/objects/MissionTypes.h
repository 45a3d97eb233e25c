#pragma once

#include "core/Enum.h"

enum class MissionCategory { Achievement, Tutorial, Chart, TimeLimited };
const EnumTable& DescribeEnum(MissionCategory);

// JustComplete is told once, by the reply that completed it.
enum class AchieveState { None, JustComplete, Completed };
const EnumTable& DescribeEnum(AchieveState);

namespace Shared::Services {

// What happens on the client alone, and is reported for missions.
enum class MissionTarget { ChangeNoteDesign, ChangeLiveSettings, Assist, ShareSetList };
const EnumTable& DescribeEnum(MissionTarget);

} // namespace Shared::Services

enum class MileageRank { Normal, Bronze, Silver, Gold, Platinum };
const EnumTable& DescribeEnum(MileageRank);

// When a count starts again. The texts say what the value beside it means.
enum class DateSelectCategory { None, Daily, Weekly, Monthly };
const EnumTable& DescribeEnum(DateSelectCategory);
