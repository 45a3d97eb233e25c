#pragma once

#include "core/OrderedMap.h"
#include "core/OrderedSet.h"
#include "framework/savedata/SaveData.h"

struct GachaMaster;

// The data that the gacha screens store on this device. When the data is loaded, gachas that have ended are removed
// from CheckedGachaIDs and CheckedLoginGachaIDs.
struct GachaSaveData : Orvel::SaveData::SaveData<GachaSaveData> {
    using EndDates = OrderedMap<int, Date>; // by gacha id

    OrderedSet<int> CheckedGachaIDs;      // gachas that the player has looked at
    OrderedSet<int> CheckedLoginGachaIDs; // gachas whose new cards have been announced on the home screen
    OrderedSet<int> CheckedGachaTypes;    // values of GachaType that have been explained to the player
    int LastCheckGachaId = 0;             // the gacha that was shown last; the screen may open on it again

    bool HasNewGacha() const;
    std::vector<const GachaMaster*> GetNeedLoginPerformanceGachaList() const;
    void UpdateFirstGachaId(int newGachaId);
    void CheckGachaType(int newGachaType);

    // Returns the gachas that are available now. Some gachas are made for the tutorial: only these are available during
    // the tutorial, and only the others after it.
    static std::vector<const GachaMaster*> GetValidGachaMasters();
    static Date GetEndDate(const GachaMaster* gacha);
    static std::string GetEndDateString(const GachaMaster* gacha);
    // Sets the end dates that the server has sent. They take precedence over the dates in the tables. Dates from
    // earlier calls are forgotten.
    static void UpdateEndDate(EndDates endDates);

    void OnAfterDeserialize();
    static const RecordTable<GachaSaveData>& Describe();
};
