#pragma once

#include "core/Enum.h"

enum class MissionCategory { Achievement, Tutorial, Chart, TimeLimited };
const EnumTable& DescribeEnum(MissionCategory);

// Whether the player has reached a goal. The first result that reports the goal as reached has the state JustComplete.
// After that, the state is Completed.
enum class AchieveState { None, JustComplete, Completed };
const EnumTable& DescribeEnum(AchieveState);

namespace Shared::Services {

// Actions that count for missions, but happen only on the client. The client reports them to the server.
enum class MissionTarget { ChangeNoteDesign, ChangeLiveSettings, Assist, ShareSetList };
const EnumTable& DescribeEnum(MissionTarget);

} // namespace Shared::Services

enum class MileageRank { Normal, Bronze, Silver, Gold, Platinum };
const EnumTable& DescribeEnum(MileageRank);

// When a count starts again from 0, such as the number of times that a player has bought a product. Products and offers
// also have a ResetValue: for Daily, the number of days between two resets; for Weekly, the weekday, where 0 is Sunday;
// for Monthly, the day of the month.
enum class DateSelectCategory { None, Daily, Weekly, Monthly };
const EnumTable& DescribeEnum(DateSelectCategory);
