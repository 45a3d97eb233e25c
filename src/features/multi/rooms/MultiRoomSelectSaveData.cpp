#include "features/multi/rooms/MultiRoomSelectSaveData.h"

#include "core/RecordTable.h"

int MultiRoomSelectSaveData::RoomIdOf(LiveType type) const
{
    const std::size_t place = std::ranges::find(_types, type) - _types.begin();
    return place < std::min(_types.size(), _roomIds.size()) ? _roomIds[place] : 0;
}

void MultiRoomSelectSaveData::SetRoomId(LiveType type, int roomId)
{
    const std::size_t pairs = std::min(_types.size(), _roomIds.size());
    _types.resize(pairs);
    _roomIds.resize(pairs);
    const std::size_t place = std::ranges::find(_types, type) - _types.begin();
    if (place == pairs) {
        _types.push_back(type);
        _roomIds.push_back(roomId);
    }
    _roomIds[place] = roomId;
}

const RecordTable<MultiRoomSelectSaveData>& MultiRoomSelectSaveData::Describe()
{
    static const RecordTable<MultiRoomSelectSaveData> table{
        "MultiRoomSelectSaveData",
        {"_types", &MultiRoomSelectSaveData::_types},
        {"_roomIds", &MultiRoomSelectSaveData::_roomIds},
    };
    return table;
}
