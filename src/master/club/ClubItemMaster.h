#pragma once

#include "master/IConditionalMaster.h"
#include "master/MasterBase.h"
#include "master/items/RequiredStock.h"
#include "shared/ClientTypes.h"

struct CardMaster;

enum class ClubItemSpotCategory { Club = 1, DJ = 2, Stage = 3, Ceiling = 4 };
const EnumTable& DescribeEnum(ClubItemSpotCategory);

struct ClubItemSpotMaster : MasterBase<int, ClubItemSpotMaster> {
    static constexpr int BackgroundId = 11;
    static constexpr int MonitorId = 12;
    static constexpr int LeftDiskId = 22;
    static constexpr int RightDiskId = 23;

    int Id = 0;
    std::string Name;
    ClubItemSpotCategory Catgory{};

    bool IsDisk() const { return Id == LeftDiskId || Id == RightDiskId; }
    // Whether an item for the spot `other` can also be placed on this spot. Items for one turntable fit on both.
    bool CanSet(const ClubItemSpotMaster* other) const { return Id == other->Id || (IsDisk() && other->IsDisk()); }

    int PrimaryKey() const { return Id; }
    static const RecordTable<ClubItemSpotMaster>& Describe();
};

// Which cards or which parameter a club item strengthens.
enum class ClubItemTargetType { None, Unit, Attribute, Parameter, Character, All };
const EnumTable& DescribeEnum(ClubItemTargetType);

namespace ClubItemTargetTypeExtensions {

// The name of the unit, attribute, parameter or character with this id. Throws for None.
std::string GetName(ClubItemTargetType type, int id);

} // namespace ClubItemTargetTypeExtensions

// One level of a club item: its effect, the conditions for reaching it, and its price.
struct ClubItemDetailMaster : MasterBase<std::tuple<int, int>, ClubItemDetailMaster> {
    int Id = 0; // club items refer to this id with their DetailId; several items can share the same levels
    int Level = 0;
    ClubItemTargetType TargetType{};
    int TargetId = 0;      // the id of a unit, attribute or character, or the index of a parameter
    float EffectValue = 0; // percent
    std::vector<int> ConditionsPrimaryKey;
    int RequiredStockId1 = 0;
    int RequiredAmount1 = 0;
    int RequiredStockId2 = 0;
    int RequiredAmount2 = 0;
    int RequiredStockId3 = 0;
    int RequiredAmount3 = 0;
    int RequiredStockId4 = 0;
    int RequiredAmount4 = 0;
    int RequiredStockId5 = 0;
    int RequiredAmount5 = 0;

    std::vector<const ConditionMaster*> Conditions() const;

    bool IsEffectTarget(const CardMaster* card, int parameterIndex) const;
    float GetEffectValue(const CardMaster* card, int parameterIndex) const;
    std::string GetEffectString() const;

    bool IsAvailable(int eventPoint = 0) const { return IConditionalMasterExtensions::IsAvailable(this, eventPoint); }
    std::vector<RequiredStock> GetRequiredStocks() const;

    std::tuple<int, int> PrimaryKey() const { return {Id, Level}; }
    static const RecordTable<ClubItemDetailMaster>& Describe();
};

// An item with which players furnish their club.
struct ClubItemMaster : MasterBase<int, ClubItemMaster> {
    static constexpr int SpecialEffectMinimumLevel = 5;

    int Id = 0;
    int GroupId = 0; // the set of furniture to which the item belongs
    std::string Name;
    std::string Description;
    int SpotPrimaryKey = 0;
    int DetailId = 0;
    std::vector<int> DuplicateStockIds;
    std::vector<int> DuplicateStockAmounts;
    int ConditionCardId = 0; // an exchange shop gives the item only to players who own this card; 0: to all
    Date StartDate;
    Date EndDate;

    const ClubItemSpotMaster* Spot() const;

    // Null when the item does not have this level.
    const ClubItemDetailMaster* GetDetail(int level) const;
    bool HasSpecialEffect() const { return GetDetail(SpecialEffectMinimumLevel) != nullptr; }

    // Only the client has these functions.
    TextureTask GetTextureAsync() const;
    TextureTask GetIconAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ClubItemMaster>& Describe();
};
