#include "master/items/StockMaster.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/events/EventMaster.h"
#include "shared/Player.h"

static const MasterRegistration<StockViewCategoryMaster> stockViewCategoryRegistration;
static const MasterRegistration<StockMaster> stockRegistration;
static const MasterRegistration<RandomStockMaster> randomStockRegistration;

const EnumTable& DescribeEnum(StockCategory)
{
    using enum StockCategory;
    static const EnumTable table{
        {Diamond, "Diamond"},
        {Fragment, "Fragment"},
        {Exp, "Exp"},
        {SkillExp, "SkillExp"},
        {LimitBreak, "LimitBreak"},
        {VoltageRecovery, "VoltageRecovery"},
        {Boost, "Boost"},
        {MusicShop, "MusicShop"},
        {Event, "Event"},
        {GachaTicket, "GachaTicket"},
        {Random, "Random"},
        {ParameterLevelUp, "ParameterLevelUp"},
        {CardStack, "CardStack"},
        {Other, "Other"},
    };
    return table;
}

const RecordTable<StockViewCategoryMaster>& StockViewCategoryMaster::Describe()
{
    static const RecordTable<StockViewCategoryMaster> table{
        "StockViewCategoryMaster",
        {0, "Id", &StockViewCategoryMaster::Id},
        {1, "Name", &StockViewCategoryMaster::Name},
    };
    return table;
}

const RecordTable<StockMaster>& StockMaster::Describe()
{
    static const RecordTable<StockMaster> table{
        "StockMaster",
        {0, "Id", &StockMaster::Id},
        {1, "Name", &StockMaster::Name},
        {2, "Category", &StockMaster::Category},
        {3, "ViewCategoryPrimaryKey", &StockMaster::ViewCategoryPrimaryKey, "StockViewCategoryMaster"},
        {4, "Summary", &StockMaster::Summary},
        {5, "AttributeId", &StockMaster::AttributeId},
        {6, "Rarity", &StockMaster::Rarity},
        {7, "Exp", &StockMaster::Exp},
        {8, "BuffCharacterId", &StockMaster::BuffCharacterId},
        {9, "RecoveryAmount", &StockMaster::RecoveryAmount},
        {10, "ConsumeAmount", &StockMaster::ConsumeAmount},
        {11, "MaxAmount", &StockMaster::MaxAmount},
        {12, "StartDate", &StockMaster::StartDate},
        {13, "EndDate", &StockMaster::EndDate},
        {14, "IsAppropriateSales", &StockMaster::IsAppropriateSales},
    };
    return table;
}

const StockViewCategoryMaster* StockMaster::ViewCategory() const
{
    return Follow<StockViewCategoryMaster>(ViewCategoryPrimaryKey);
}

const RecordTable<RandomStockMaster>& RandomStockMaster::Describe()
{
    static const RecordTable<RandomStockMaster> table{
        "RandomStockMaster",
        {0, "Id", &RandomStockMaster::Id},
        {1, "OriginalStockId", &RandomStockMaster::OriginalStockId},
        {2, "StockId", &RandomStockMaster::StockId},
        {3, "Amount", &RandomStockMaster::Amount},
        {4, "Rate", &RandomStockMaster::Rate},
    };
    return table;
}

const std::map<int, int> StockMaster::NextConsumeStockIds{
    {FreeDiamondId, PaidDiamondId},
    {InstOwnMusicMedalId, InstMusicMedalId},
    {CoverOwnMusicMedalId, CoverMusicMedalId},
};

int StockMaster::GetStockNumOnConsume() const
{
    const auto next = NextConsumeStockIds.find(Id);
    return Player::GetStockNum(Id) + (next == NextConsumeStockIds.end() ? 0 : Player::GetStockNum(next->second));
}

std::vector<int> StockMaster::GetEventMedalIds(EventType type)
{
    switch (type) {
    case EventType::Bingo:
        return {9803};
    case EventType::Medley:
        return {9801};
    case EventType::Poker:
        return {9802};
    case EventType::Raid:
        return {9806, 9807, 9808, 9809, 9810, 9811};
    case EventType::Slot:
        return {9805};
    default:
        throw std::invalid_argument(Format("Medals are not implemented for the event type {0}", type));
    }
}
