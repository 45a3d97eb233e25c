#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"

// How the title screen looks and sounds for a while.
struct TitleDisplayMaster : MasterBase<int, TitleDisplayMaster> {
    int CardDisplayGroupId = 0;
    Date StartDate;
    Date EndDate;
    int TitleBGMCueId = 0;
    std::string TitleVoiceCueName;

    int PrimaryKey() const { return CardDisplayGroupId; }
    static const RecordTable<TitleDisplayMaster>& Describe();
};

// Everybody has the common stamps.
enum class StampCategory { Common, Rare, Collabo };
const EnumTable& DescribeEnum(StampCategory);

// A stamp that players send each other.
struct StampMaster : MasterBase<int, StampMaster> {
    int Id = 0;
    StampCategory Category{};
    std::string Name;
    std::string Description;
    bool HasVoice = false;

    // Client only.
    TextureTask GetTextureAsync() const;
    static TextureTask GetTextureAsync(int id);

    int PrimaryKey() const { return Id; }
    static const RecordTable<StampMaster>& Describe();
};

enum class HonorType { Common, Mission, Character, Event, R2XPass };
const EnumTable& DescribeEnum(HonorType);

// A title that a profile can wear.
struct HonorMaster : MasterBase<int, HonorMaster> {
    int Id = 0;
    HonorType Type{};
    std::string Name;
    std::string Description;
    std::vector<int> DuplicateStockIds;
    std::vector<int> DuplicateStockAmounts;
    int EffectType = 0;      // 1: it shines
    int ConditionCardId = 0; // must be owned to get it in an exchange; 0: none

    // Who holds the pass can wear it, and nobody owns it.
    bool IsLentByPass() const { return Type == HonorType::R2XPass; }

    // Client only.
    TextureTask GetTextureAsync() const;
    static TextureTask GetTextureAsync(int id);

    int PrimaryKey() const { return Id; }
    static const RecordTable<HonorMaster>& Describe();
};
