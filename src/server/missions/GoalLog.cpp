#include "server/missions/GoalLog.h"

#include "core/RecordTable.h"

namespace Server {

const RecordTable<GoalLog>& GoalLog::Describe()
{
    static const RecordTable<GoalLog> table{
        "GoalLog",
        {0, "Values", &GoalLog::Values},
        {1, "PaidIds", &GoalLog::PaidIds},
        {2, "Done", &GoalLog::Done},
    };
    return table;
}

int GoalLog::ValueOf(int goalId) const
{
    const int* value = Values.Find(goalId);
    return value ? *value : 0;
}

} // namespace Server
