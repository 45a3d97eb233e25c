#pragma once

#include "core/Enum.h"

enum class MissionCategory { Achievement, Tutorial, Chart, TimeLimited };
const EnumTable& DescribeEnum(MissionCategory);

// JustComplete is used only once, in the reply to the call that has completed the goal. After that, it is Completed.
enum class AchieveState { None, JustComplete, Completed };
const EnumTable& DescribeEnum(AchieveState);

namespace Shared::Services {

// Actions that count for missions, but happen only on the client. The client reports them to the server.
enum class MissionTarget { ChangeNoteDesign, ChangeLiveSettings, Assist, ShareSetList };
const EnumTable& DescribeEnum(MissionTarget);

} // namespace Shared::Services

enum class MileageRank { Normal, Bronze, Silver, Gold, Platinum };
const EnumTable& DescribeEnum(MileageRank);

// When a count starts again from 0. A number is stored beside it, such as a day of the week. The display texts tell
// what it means.
enum class DateSelectCategory { None, Daily, Weekly, Monthly };
const EnumTable& DescribeEnum(DateSelectCategory);
