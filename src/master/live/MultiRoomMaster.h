#pragma once

#include "master/MasterBase.h"
#include "shared/logic/LiveTypes.h"

enum class MultiRoomType { Free = 1, Beginner = 2, Veteran = 3, Master = 4 };
const EnumTable& DescribeEnum(MultiRoomType);

// A kind of multi-player room.
struct MultiRoomMaster : MasterBase<int, MultiRoomMaster> {
    int Id = 0;
    MultiRoomType RoomType{};
    LiveType Type{};
    std::string Name;
    std::string Description;
    int MinimumDeckPower = 0;
    float Multiplier = 0; // of the room's target score
    bool ForceAssistOff = false;
    bool IsRaidRoom = false;

    bool CanJoin(int deckPower) const { return deckPower >= MinimumDeckPower; }
    std::string GetTexturePath() const;
    std::string GetMultiRoomTitle() const { return GetMultiRoomTitle(Type); }
    static std::string GetMultiRoomTitle(LiveType type);

    // All but the rooms of raids.
    static std::vector<const MultiRoomMaster*> GetNormalRoomList();
    // The top of the deck editor's gauge of power.
    static int GetDeckEditGaugeMaxValue();

    int PrimaryKey() const { return Id; }
    static const RecordTable<MultiRoomMaster>& Describe();
};
