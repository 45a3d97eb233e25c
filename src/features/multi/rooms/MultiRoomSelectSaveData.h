#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/logic/LiveTypes.h"

// The room that was chosen last for each kind of live.
class MultiRoomSelectSaveData : public Orvel::SaveData::SaveData<MultiRoomSelectSaveData> {
public:
    // Returns 0 if no room has been chosen yet.
    int RoomIdOf(LiveType type) const;
    void SetRoomId(LiveType type, int roomId);

    static const RecordTable<MultiRoomSelectSaveData>& Describe();

private:
    // Entries with the same index belong together. If the saved data are damaged and one list is longer, the rest of it
    // is ignored.
    std::vector<LiveType> _types;
    std::vector<int> _roomIds;
};
