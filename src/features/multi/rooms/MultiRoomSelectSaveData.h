#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/logic/LiveTypes.h"

// The room that was chosen last for each kind of live.
class MultiRoomSelectSaveData : public Orvel::SaveData::SaveData<MultiRoomSelectSaveData> {
public:
    // 0 when none was.
    int RoomIdOf(LiveType type) const;
    void SetRoomId(LiveType type, int roomId);

    static const RecordTable<MultiRoomSelectSaveData>& Describe();

private:
    // Side by side. Of a damaged entry the pairs count that are whole.
    std::vector<LiveType> _types;
    std::vector<int> _roomIds;
};
