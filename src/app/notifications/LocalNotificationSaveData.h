#pragma once

#include "app/notifications/LocalNotificationObjects.h"
#include "framework/savedata/SaveData.h"

// Which notifications the player does not want.
struct LocalNotificationSaveData : Orvel::SaveData::SaveData<LocalNotificationSaveData> {
    std::vector<LocalNotificationKind> DisabledKinds;
    bool MidnightDisabled = false; // none from midnight to 05:59:59

    static const RecordTable<LocalNotificationSaveData>& Describe();
};
