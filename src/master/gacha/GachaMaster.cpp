#include "master/gacha/GachaMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<GachaMaster> gachaRegistration;
static const MasterRegistration<GachaDrawMaster> gachaDrawRegistration;

const EnumTable& DescribeEnum(GachaCategory)
{
    using enum GachaCategory;
    static const EnumTable table{
        {Normal, "Normal"},       {Tutorial, "Tutorial"}, {Event, "Event"},     {Birthday, "Birthday"},
        {StartDash, "StartDash"}, {Revival, "Revival"},   {Special, "Special"},
    };
    return table;
}

const EnumTable& DescribeEnum(GachaType)
{
    using enum GachaType;
    static const EnumTable table{
        {Normal, "Normal"},
        {StepUp, "StepUp"},
        {Audition, "Audition"},
    };
    return table;
}

const RecordTable<GachaMaster>& GachaMaster::Describe()
{
    static const RecordTable<GachaMaster> table{
        "GachaMaster",
        {0, "Id", &GachaMaster::Id},
        {1, "Name", &GachaMaster::Name},
        {2, "TableRatesPrimaryKey", &GachaMaster::TableRatesPrimaryKey, "GachaTableRateMaster"},
        {3, "TableIds", &GachaMaster::TableIds},
        {4, "PickUpCardsPrimaryKey", &GachaMaster::PickUpCardsPrimaryKey, "CardMaster"},
        {5, "Summary", &GachaMaster::Summary},
        {6, "HasSpecificBg", &GachaMaster::HasSpecificBg},
        {7, "StartDate", &GachaMaster::StartDate},
        {8, "EndDate", &GachaMaster::EndDate},
        {9, "Note", &GachaMaster::Note},
        {10, "Detail", &GachaMaster::Detail},
        {12, "LoginTriggerMinutes", &GachaMaster::LoginTriggerMinutes},
        {13, "ShowHomeAnimation", &GachaMaster::ShowHomeAnimation},
        {14, "HasPickUpDuplicateBonus", &GachaMaster::HasPickUpDuplicateBonus},
        {15, "GachaCardAttribute", &GachaMaster::GachaCardAttribute},
        {16, "AscendingSortId", &GachaMaster::AscendingSortId},
        {17, "Category", &GachaMaster::Category},
        {18, "BonusStockId", &GachaMaster::BonusStockId},
        {19, "SelectBonusMaxValue", &GachaMaster::SelectBonusMaxValue},
        {20, "SelectBonusCardsPrimaryKey", &GachaMaster::SelectBonusCardsPrimaryKey, "CardMaster"},
        {21, "SelectBonusRewardsPrimaryKey", &GachaMaster::SelectBonusRewardsPrimaryKey, "RewardMaster"},
        {22, "PickUpDuplicateBonusStockIds", &GachaMaster::PickUpDuplicateBonusStockIds},
        {23, "PickUpDuplicateBonusStockAmounts", &GachaMaster::PickUpDuplicateBonusStockAmounts},
        {24, "Type", &GachaMaster::Type},
        {25, "StepLoopCount", &GachaMaster::StepLoopCount},
        {26, "HomeAnimationCardsPrimaryKey", &GachaMaster::HomeAnimationCardsPrimaryKey, "CardMaster"},
        {27, "OtherCardDate", &GachaMaster::OtherCardDate},
        {28, "PickUpLevelMax", &GachaMaster::PickUpLevelMax},
    };
    return table;
}

std::vector<const GachaTableRateMaster*> GachaMaster::TableRates() const
{
    return Follow<GachaTableRateMaster>(TableRatesPrimaryKey);
}

std::vector<const CardMaster*> GachaMaster::PickUpCards() const
{
    return Follow<CardMaster>(PickUpCardsPrimaryKey);
}

std::vector<const CardMaster*> GachaMaster::SelectBonusCards() const
{
    return Follow<CardMaster>(SelectBonusCardsPrimaryKey);
}

std::vector<const RewardMaster*> GachaMaster::SelectBonusRewards() const
{
    return Follow<RewardMaster>(SelectBonusRewardsPrimaryKey);
}

std::vector<const CardMaster*> GachaMaster::HomeAnimationCards() const
{
    return Follow<CardMaster>(HomeAnimationCardsPrimaryKey);
}

const RecordTable<GachaDrawMaster>& GachaDrawMaster::Describe()
{
    static const RecordTable<GachaDrawMaster> table{
        "GachaDrawMaster",
        {0, "Id", &GachaDrawMaster::Id},
        {1, "GachaPrimaryKey", &GachaDrawMaster::GachaPrimaryKey, "GachaMaster"},
        {2, "DrawAmounts", &GachaDrawMaster::DrawAmounts},
        {3, "StockPrimaryKey", &GachaDrawMaster::StockPrimaryKey, "StockMaster"},
        {4, "StockAmount", &GachaDrawMaster::StockAmount},
        {5, "DrawLimit", &GachaDrawMaster::DrawLimit},
        {6, "IsResetLimitEveryday", &GachaDrawMaster::IsResetLimitEveryday},
        {7, "RouletteTargetsPrimaryKey", &GachaDrawMaster::RouletteTargetsPrimaryKey, "GachaRouletteMaster"},
        {8, "RouletteRates", &GachaDrawMaster::RouletteRates},
    };
    return table;
}

const GachaMaster* GachaDrawMaster::Gacha() const
{
    return Follow<GachaMaster>(GachaPrimaryKey);
}

const StockMaster* GachaDrawMaster::Stock() const
{
    return Follow<StockMaster>(StockPrimaryKey);
}

std::vector<const GachaRouletteMaster*> GachaDrawMaster::RouletteTargets() const
{
    return Follow<GachaRouletteMaster>(RouletteTargetsPrimaryKey);
}
