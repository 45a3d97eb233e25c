#pragma once

#include "app/notifications/LocalNotificationObjects.h"
#include "framework/savedata/SaveData.h"

struct LocalNotificationSaveData : Orvel::SaveData::SaveData<LocalNotificationSaveData> {
    std::vector<LocalNotificationKind> DisabledKinds;
    bool MidnightDisabled = false; // whether notifications are switched off from 00:00 to 06:00

    static const RecordTable<LocalNotificationSaveData>& Describe();
};
