#include "master/gacha/GachaMaster.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "shared/helpers/DateTimeHelper.h"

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
        {11, "_unused", &GachaMaster::Unused},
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

const GachaBonusMaster GachaMaster::EmptyBonus{};

const GachaBonusMaster* GachaMaster::MainBonus() const
{
    if (!CachedMainBonus)
        CachedMainBonus = GachaBonusMaster::GetOrDefault({Id, true}, &EmptyBonus);
    return CachedMainBonus;
}

const GachaBonusMaster* GachaMaster::SubBonus() const
{
    if (!CachedSubBonus)
        CachedSubBonus = GachaBonusMaster::GetOrDefault({Id, false}, &EmptyBonus);
    return CachedSubBonus;
}

std::vector<const GachaDrawMaster*> GachaMaster::GetDraws() const
{
    return GachaDrawMaster::Where([this](const GachaDrawMaster* draw) { return draw->GachaPrimaryKey == Id; });
}

static std::vector<const CardMaster*> GeneralPool(const GachaMaster& gacha, int rarityId,
                                                  const std::vector<const GachaTableMaster*>& entries)
{
    const bool hasOwnCutoff = gacha.OtherCardDate.Year() >= 100;
    // OtherCardDate can lie far in the future, so that all new cards join the pool. But a card must never be in the
    // pool before it has come out.
    const Date cutoff = std::min(hasOwnCutoff ? gacha.OtherCardDate : gacha.StartDate, DateTimeHelper::Now());
    return CardMaster::Where([&](const CardMaster* card) {
        return (card->GachaCardAttribute & gacha.GachaCardAttribute) == gacha.GachaCardAttribute
               && card->StartDate <= cutoff && card->Rarity()->GachaTableId() == rarityId
               && std::ranges::count(entries, card->Id, &GachaTableMaster::CardId) == 0;
    });
}

std::vector<GachaMaster::WeightedCard> GachaMaster::GetTable(int tableId, int rarityId,
                                                             std::int64_t pickUpMultiplier) const
{
    const auto entries =
        GachaTableMaster::Where([tableId](const GachaTableMaster* entry) { return entry->TableId == tableId; });
    std::vector<WeightedCard> cards;

    const auto poolEntry = std::ranges::find(entries, 0, &GachaTableMaster::CardId);
    if (poolEntry == entries.end()) {
        for (const GachaTableMaster* entry : entries)
            cards.push_back({CardMaster::Get(entry->CardId), entry->Rate});
        return cards;
    }

    // Each card of the pool gets an equal share of the pool's weight. To avoid fractions, the pool's weight is not
    // divided by the number of its cards. Instead, the weights of the named cards are multiplied by this number.
    const std::vector<const CardMaster*> pool = GeneralPool(*this, rarityId, entries);
    std::int64_t poolWeight = (*poolEntry)->Rate;
    for (const GachaTableMaster* entry : entries) {
        if (entry->CardId <= 0)
            continue;
        cards.push_back({CardMaster::Get(entry->CardId), pickUpMultiplier * entry->Rate * std::ssize(pool)});
        poolWeight -= (pickUpMultiplier - 1) * entry->Rate;
    }
    for (const CardMaster* card : pool)
        cards.push_back({card, std::max<std::int64_t>(poolWeight, 0)});
    return cards;
}

std::int64_t GachaMaster::GetPickUpMultiplier(const std::vector<const GachaRouletteMaster*>& roulettes, int index)
{
    constexpr int EverySlot = -1;
    std::int64_t multiplier = 1;
    for (const GachaRouletteMaster* won : roulettes) {
        if (won->Type == GachaRouletteType::PickUpUp && (won->TargetId == index || won->TargetId == EverySlot))
            multiplier *= won->EffectValue;
    }
    return multiplier;
}

bool GachaMaster::IsCardAvailable(const CardMaster* card) const
{
    const int rarityId = card->Rarity()->GachaTableId();
    for (const GachaTableRateMaster* rates : TableRates()) {
        for (std::size_t slot = 0; slot < rates->Rates.size(); ++slot) {
            if (rates->Rates[slot] == 0 || rates->RarityIds.at(slot) != rarityId)
                continue;
            for (const WeightedCard& entry : GetTable(TableIds.at(slot), rarityId, 1))
                if (entry.Card->Id == card->Id)
                    return true;
        }
    }
    return false;
}

std::string GachaMaster::GachaBannerUrl(int id)
{
    return Format("ondemand/gacha/top/banner/{0:00000}.png", id);
}
