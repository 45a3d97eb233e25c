#pragma once

#include "master/MasterBase.h"
#include "master/system/ConditionMaster.h"

struct CardMaster;

enum class ClubItemSpotCategory { Club = 1, DJ = 2, Stage = 3, Ceiling = 4 };
const EnumTable& DescribeEnum(ClubItemSpotCategory);

// A place of the club on which an item can stand.
struct ClubItemSpotMaster : MasterBase<int, ClubItemSpotMaster> {
    int Id = 0;
    std::string Name;
    ClubItemSpotCategory Catgory{};

    int PrimaryKey() const { return Id; }
    static const RecordTable<ClubItemSpotMaster>& Describe();
};

// Whose parameters a club item raises.
enum class ClubItemTargetType { None, Unit, Attribute, Parameter, Character, All };
const EnumTable& DescribeEnum(ClubItemTargetType);

// One level of a club item: its effect, conditions and price.
struct ClubItemDetailMaster : MasterBase<std::tuple<int, int>, ClubItemDetailMaster> {
    int Id = 0; // the items' DetailId
    int Level = 0;
    ClubItemTargetType TargetType{};
    int TargetId = 0;      // a unit, an attribute, a character, or a parameter counted from 0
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

    std::tuple<int, int> PrimaryKey() const { return {Id, Level}; }
    static const RecordTable<ClubItemDetailMaster>& Describe();
};

// A furnishing of the club.
struct ClubItemMaster : MasterBase<int, ClubItemMaster> {
    static constexpr int SpecialEffectMinimumLevel = 5;

    int Id = 0;
    int GroupId = 0; // the set that it belongs to
    std::string Name;
    std::string Description;
    int SpotPrimaryKey = 0;
    int DetailId = 0;
    std::vector<int> DuplicateStockIds;
    std::vector<int> DuplicateStockAmounts;
    int ConditionCardId = 0; // must be owned to get it in an exchange; 0: none
    Date StartDate;
    Date EndDate;

    const ClubItemSpotMaster* Spot() const;

    // Null when the item has no such level.
    const ClubItemDetailMaster* GetDetail(int level) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ClubItemMaster>& Describe();
};
