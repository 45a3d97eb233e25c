#pragma once

#include "core/Enum.h"

enum class MissionCategory { Achievement, Tutorial, Chart, TimeLimited };
const EnumTable& DescribeEnum(MissionCategory);

// Whether the player has reached a goal. JustComplete means that the player has reached it with the live or call whose
// result is shown. Later, the state is Completed.
enum class AchieveState { None, JustComplete, Completed };
const EnumTable& DescribeEnum(AchieveState);

namespace Shared::Services {

// Actions that count for missions, but happen only on the client. The client reports them to the server.
enum class MissionTarget { ChangeNoteDesign, ChangeLiveSettings, Assist, ShareSetList };
const EnumTable& DescribeEnum(MissionTarget);

} // namespace Shared::Services

enum class MileageRank { Normal, Bronze, Silver, Gold, Platinum };
const EnumTable& DescribeEnum(MileageRank);

// When a count starts again from 0, such as how often a player has bought something. The tables also have a number
// beside this value. It is the number of days for Daily, the weekday for Weekly (0 is Sunday), and the day of the month
// for Monthly.
enum class DateSelectCategory { None, Daily, Weekly, Monthly };
const EnumTable& DescribeEnum(DateSelectCategory);
