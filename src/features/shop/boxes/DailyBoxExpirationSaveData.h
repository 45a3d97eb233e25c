#pragma once

#include "core/OrderedMap.h"
#include "framework/savedata/SaveData.h"

// Which alerts about the end of a daily box the player has seen on this device.
struct DailyBoxExpirationSaveData : Orvel::SaveData::SaveData<DailyBoxExpirationSaveData> {
    // How many days were left at the latest alert for each daily box, by the id of the product. 0 when the box had run
    // out.
    OrderedMap<int, int> ExpirationIds;

    // When an alert is due for this box, returns how many days are left, or 0 after the end. Empty while the end is far
    // off, and when the player has seen this alert already.
    std::optional<int> DueAlert(int id, Date expireAt) const;

    // MarkAsRead() and RemoveOld() also save this object. Call RemoveOld() when the player has bought the box again, so
    // that its alerts can appear anew.
    void MarkAsRead(int id, int leftDay);
    void RemoveOld(int id);

    void OnBeforeSerialize();
    void OnAfterDeserialize();
    static const RecordTable<DailyBoxExpirationSaveData>& Describe();

private:
    std::vector<int> _ids;
    std::vector<int> _alertedDays;
};
