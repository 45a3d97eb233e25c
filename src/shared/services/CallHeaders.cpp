#include "shared/services/CallHeaders.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const EnumTable& DescribeEnum(OS)
{
    using enum OS;
    static const EnumTable table{
        {iOS, "iOS"},
        {Android, "Android"},
        {Other, "Other"},
        {Unclassified, "Unclassified"},
    };
    return table;
}

const RecordTable<RequestBase>& RequestBase::Describe()
{
    static const RecordTable<RequestBase> table{
        "RequestBase",
        {0, "Session", &RequestBase::Session},
        {1, "OS", &RequestBase::OS},
        {2, "AppVersionString", &RequestBase::AppVersionString},
        {3, "DeviceId", &RequestBase::DeviceId},
    };
    return table;
}

const RecordTable<ResponseBase>& ResponseBase::Describe()
{
    static const RecordTable<ResponseBase> table{
        "ResponseBase",
        {0, "Revision", &ResponseBase::Revision},
        {1, "NowServerTime", &ResponseBase::NowServerTime},
        {2, "Hash", &ResponseBase::Hash},
        {3, "ClearedMissions", &ResponseBase::ClearedMissions},
        {4, "ClearedAchievements", &ResponseBase::ClearedAchievements},
        {5, "Session", &ResponseBase::Session},
        {6, "ResetStocks", &ResponseBase::ResetStocks},
    };
    return table;
}

} // namespace Shared::Services
