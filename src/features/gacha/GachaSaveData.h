#pragma once

#include "core/OrderedMap.h"
#include "core/OrderedSet.h"
#include "framework/savedata/SaveData.h"

struct GachaMaster;

// What the gacha screens remember on this device. Ids of gachas that are over are forgotten when it is loaded.
struct GachaSaveData : Orvel::SaveData::SaveData<GachaSaveData> {
    using EndDates = OrderedMap<int, Date>; // by gacha id

    OrderedSet<int> CheckedGachaIDs;      // those that the player has looked at
    OrderedSet<int> CheckedLoginGachaIDs; // those whose new members home has announced
    OrderedSet<int> CheckedGachaTypes;    // those that have been explained
    int LastCheckGachaId = 0;             // the one on which the gacha screen opens anew

    bool HasNewGacha() const;
    std::vector<const GachaMaster*> GetNeedLoginPerformanceGachaList() const;
    void UpdateFirstGachaId(int newGachaId);
    void CheckGachaType(int newGachaType);

    // Those that run now; in the tutorial these are others than after it.
    static std::vector<const GachaMaster*> GetValidGachaMasters();
    static Date GetEndDate(const GachaMaster* gacha);
    static std::string GetEndDateString(const GachaMaster* gacha);
    // The server's own end dates take the place of those that it told before, and of those in the tables.
    static void UpdateEndDate(EndDates endDates);

    void OnAfterDeserialize();
    static const RecordTable<GachaSaveData>& Describe();
};
