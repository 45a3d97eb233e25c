#pragma once

#include "core/OrderedSet.h"
#include "framework/savedata/SaveData.h"

struct MusicMaster;

// Remembers which songs have been presented to the player on this device.
class NewReleaseSaveData : public Orvel::SaveData::SaveData<NewReleaseSaveData> {
public:
    // Returns the songs that have come out and are not hidden.
    static std::vector<const MusicMaster*> ValidMusicMasters();

    // Returns the songs that still have to be presented. The first call on a device returns none. It saves a record
    // in which all current songs count as presented.
    std::vector<const MusicMaster*> GetNeedLoginPerformanceList();

    // Removes the ids of songs that are no longer available.
    void OnAfterDeserialize();

    OrderedSet<int> CheckedLoginMusicIDs;

    static const RecordTable<NewReleaseSaveData>& Describe();
};
