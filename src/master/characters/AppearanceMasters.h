#pragma once

#include "master/MasterBase.h"
#include "master/characters/CharacterMaster.h"

// The costume that comes with the card of the same Id. If RequiredStockId is not 0, players can also buy the costume
// without the card.
struct ClothMaster : MasterBase<int, ClothMaster> {
    int Id = 0;
    std::string ClothName;
    int CharacterPrimaryKey = 0;
    std::string ClothDescription;
    int DebutOrder = 0;
    Date StartDate;
    Date EndDate;
    int RequiredStockId = 0;
    int RequiredAmount = 0;

    const CharacterMaster* Character() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ClothMaster>& Describe();
};

// The screens and occasions on which a character speaks in the menus.
enum class Live2DUIChatCategory {
    MenuCommon,
    LoginBonus,
    Mission,
    CharacterIntroduction,
    GachaMenu,
    BoxGacha,
    Training,
};
const EnumTable& DescribeEnum(Live2DUIChatCategory);

// A line that a character speaks in the menus.
struct Live2DUIChatMaster : MasterBase<int, Live2DUIChatMaster> {
    int Id = 0;
    std::vector<Live2DUIChatCategory> Categories;
    int CharacterPrimaryKey = 0;
    int ClothId = 0; // the character only says the line in the costume of this card; 0: in any costume
    std::string Message;
    std::string Motion;
    Date StartDate;
    Date EndDate;

    const CharacterMaster* Character() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<Live2DUIChatMaster>& Describe();
};

// One of the bodies for passers-by in the town. A passer-by gets a random body whose Skin is equal to
// MapMobMaster::Skin.
struct MobBodyVariantMaster : MasterBase<int, MobBodyVariantMaster> {
    int Id = 0;
    int Skin = 0;
    int SpineId = 0;

    static std::vector<int> GetVariants(int skinId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<MobBodyVariantMaster>& Describe();
};
