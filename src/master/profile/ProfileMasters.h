#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"

// How the title screen looks and sounds during some period.
struct TitleDisplayMaster : MasterBase<int, TitleDisplayMaster> {
    int CardDisplayGroupId = 0;
    Date StartDate;
    Date EndDate;
    int TitleBGMCueId = 0;
    std::string TitleVoiceCueName;

    int PrimaryKey() const { return CardDisplayGroupId; }
    static const RecordTable<TitleDisplayMaster>& Describe();
};

// All players have the common stamps from the beginning. The other stamps have to be obtained.
enum class StampCategory { Common, Rare, Collabo };
const EnumTable& DescribeEnum(StampCategory);

// A small picture that players send each other, for example in rooms and guest books.
struct StampMaster : MasterBase<int, StampMaster> {
    int Id = 0;
    StampCategory Category{};
    std::string Name;
    std::string Description;
    bool HasVoice = false;

    // Only the client has these functions.
    TextureTask GetTextureAsync() const;
    static TextureTask GetTextureAsync(int id);

    int PrimaryKey() const { return Id; }
    static const RecordTable<StampMaster>& Describe();
};

enum class HonorType { Common, Mission, Character, Event, R2XPass };
const EnumTable& DescribeEnum(HonorType);

// An honorary title that players can show on their profile.
struct HonorMaster : MasterBase<int, HonorMaster> {
    int Id = 0;
    HonorType Type{};
    std::string Name;
    std::string Description;
    std::vector<int> DuplicateStockIds;
    std::vector<int> DuplicateStockAmounts;
    int EffectType = 0;      // 1: the title glitters
    int ConditionCardId = 0; // an exchange shop gives the title only to players who own this card; 0: to all

    // Whether the title belongs to the pass. Players can wear such a title while they hold the pass, but never own it.
    bool IsLentByPass() const { return Type == HonorType::R2XPass; }

    // Only the client has these functions.
    TextureTask GetTextureAsync() const;
    static TextureTask GetTextureAsync(int id);

    int PrimaryKey() const { return Id; }
    static const RecordTable<HonorMaster>& Describe();
};
