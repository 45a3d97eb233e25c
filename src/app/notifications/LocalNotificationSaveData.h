#pragma once

#include "app/notifications/LocalNotificationObjects.h"
#include "framework/savedata/SaveData.h"

// The notifications that the player has switched off.
struct LocalNotificationSaveData : Orvel::SaveData::SaveData<LocalNotificationSaveData> {
    std::vector<LocalNotificationKind> DisabledKinds;
    bool MidnightDisabled = false; // no notifications from midnight to 05:59:59

    static const RecordTable<LocalNotificationSaveData>& Describe();
};
