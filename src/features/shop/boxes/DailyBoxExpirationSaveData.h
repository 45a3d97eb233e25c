#pragma once

#include "core/OrderedMap.h"
#include "framework/savedata/SaveData.h"

// Which alerts about the end of a daily box the player has seen on this device.
struct DailyBoxExpirationSaveData : Orvel::SaveData::SaveData<DailyBoxExpirationSaveData> {
    // By purchase item: the days that were left at its latest alert; 0 for the one after its end.
    OrderedMap<int, int> ExpirationIds;

    // The days left that an alert is now due for; nothing while the end is far off, and when it was told already.
    std::optional<int> DueAlert(int id, Date expireAt) const;

    // Both save. The second is for a box that was bought again.
    void MarkAsRead(int id, int leftDay);
    void RemoveOld(int id);

    void OnBeforeSerialize();
    void OnAfterDeserialize();
    static const RecordTable<DailyBoxExpirationSaveData>& Describe();

private:
    std::vector<int> _ids;
    std::vector<int> _alertedDays;
};
