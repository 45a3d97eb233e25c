#pragma once

#include "core/OrderedSet.h"
#include "framework/savedata/SaveData.h"

struct MusicMaster;

// The songs that have been presented to the player of this device.
class NewReleaseSaveData : public Orvel::SaveData::SaveData<NewReleaseSaveData> {
public:
    // Those that are out, and not hidden.
    static std::vector<const MusicMaster*> ValidMusicMasters();

    // Those that are still to be presented. The first time none is: all that are out count as known, and are saved so.
    std::vector<const MusicMaster*> GetNeedLoginPerformanceList();

    // Songs that have gone are forgotten.
    void OnAfterDeserialize();

    OrderedSet<int> CheckedLoginMusicIDs;

    static const RecordTable<NewReleaseSaveData>& Describe();
};
