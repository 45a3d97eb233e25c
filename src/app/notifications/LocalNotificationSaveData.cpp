#include "app/notifications/LocalNotificationSaveData.h"

#include "core/RecordTable.h"

const RecordTable<LocalNotificationSaveData>& LocalNotificationSaveData::Describe()
{
    static const RecordTable<LocalNotificationSaveData> table{
        "LocalNotificationSaveData",
        {"DisabledKinds", &LocalNotificationSaveData::DisabledKinds},
        {"MidnightDisabled", &LocalNotificationSaveData::MidnightDisabled},
    };
    return table;
}
