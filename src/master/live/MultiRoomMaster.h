#pragma once

#include "master/MasterBase.h"
#include "shared/logic/LiveTypes.h"

enum class MultiRoomType { Free = 1, Beginner = 2, Veteran = 3, Master = 4 };
const EnumTable& DescribeEnum(MultiRoomType);

// A kind of room in which several players play together.
struct MultiRoomMaster : MasterBase<int, MultiRoomMaster> {
    int Id = 0;
    MultiRoomType RoomType{};
    LiveType Type{};
    std::string Name;
    std::string Description;
    int MinimumDeckPower = 0;
    float Multiplier = 0; // the factor for the target score of the room's lives
    bool ForceAssistOff = false;
    bool IsRaidRoom = false;

    bool CanJoin(int deckPower) const { return deckPower >= MinimumDeckPower; }
    std::string GetTexturePath() const;
    std::string GetMultiRoomTitle() const { return GetMultiRoomTitle(Type); }
    static std::string GetMultiRoomTitle(LiveType type);

    // All kinds of rooms except those for raids.
    static std::vector<const MultiRoomMaster*> GetNormalRoomList();
    // The deck power at which the gauge in the deck editor is full.
    static int GetDeckEditGaugeMaxValue();

    int PrimaryKey() const { return Id; }
    static const RecordTable<MultiRoomMaster>& Describe();
};
