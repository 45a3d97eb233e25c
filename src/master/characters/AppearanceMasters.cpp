#include "master/characters/AppearanceMasters.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<ClothMaster> clothRegistration;
static const MasterRegistration<Live2DUIChatMaster> live2DUIChatRegistration;
static const MasterRegistration<MobBodyVariantMaster> mobBodyVariantRegistration;

const RecordTable<ClothMaster>& ClothMaster::Describe()
{
    static const RecordTable<ClothMaster> table{
        "ClothMaster",
        {0, "Id", &ClothMaster::Id},
        {1, "ClothName", &ClothMaster::ClothName},
        {2, "CharacterPrimaryKey", &ClothMaster::CharacterPrimaryKey, "CharacterMaster"},
        {3, "ClothDescription", &ClothMaster::ClothDescription},
        {4, "DebutOrder", &ClothMaster::DebutOrder},
        {5, "StartDate", &ClothMaster::StartDate},
        {6, "EndDate", &ClothMaster::EndDate},
        {7, "RequiredStockId", &ClothMaster::RequiredStockId},
        {8, "RequiredAmount", &ClothMaster::RequiredAmount},
    };
    return table;
}

const CharacterMaster* ClothMaster::Character() const
{
    return Follow<CharacterMaster>(CharacterPrimaryKey);
}

const EnumTable& DescribeEnum(Live2DUIChatCategory)
{
    using enum Live2DUIChatCategory;
    static const EnumTable table{
        {MenuCommon, "MenuCommon", "MENU通用會話"},
        {LoginBonus, "LoginBonus", "登入獎勵"},
        {Mission, "Mission", "Mission"},
        {CharacterIntroduction, "CharacterIntroduction", "角色登場"},
        {GachaMenu, "GachaMenu", "轉蛋選單"},
        {BoxGacha, "BoxGacha", "抽獎箱"},
        {Training, "Training", "訓練"},
    };
    return table;
}

const RecordTable<Live2DUIChatMaster>& Live2DUIChatMaster::Describe()
{
    static const RecordTable<Live2DUIChatMaster> table{
        "Live2DUIChatMaster",
        {0, "Id", &Live2DUIChatMaster::Id},
        {1, "Categories", &Live2DUIChatMaster::Categories},
        {2, "CharacterPrimaryKey", &Live2DUIChatMaster::CharacterPrimaryKey, "CharacterMaster"},
        {3, "ClothId", &Live2DUIChatMaster::ClothId},
        {4, "Message", &Live2DUIChatMaster::Message},
        {5, "Motion", &Live2DUIChatMaster::Motion},
        {6, "StartDate", &Live2DUIChatMaster::StartDate},
        {7, "EndDate", &Live2DUIChatMaster::EndDate},
    };
    return table;
}

const CharacterMaster* Live2DUIChatMaster::Character() const
{
    return Follow<CharacterMaster>(CharacterPrimaryKey);
}

const RecordTable<MobBodyVariantMaster>& MobBodyVariantMaster::Describe()
{
    static const RecordTable<MobBodyVariantMaster> table{
        "MobBodyVariantMaster",
        {0, "Id", &MobBodyVariantMaster::Id},
        {1, "Skin", &MobBodyVariantMaster::Skin},
        {2, "SpineId", &MobBodyVariantMaster::SpineId},
    };
    return table;
}

std::vector<int> MobBodyVariantMaster::GetVariants(int skinId)
{
    std::vector<int> variants;
    for (const MobBodyVariantMaster* row : GetList()) {
        if (row->Skin == skinId)
            variants.push_back(row->SpineId);
    }
    return variants;
}
