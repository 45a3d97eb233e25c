#include "master/gacha/GachaTableMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/items/StockMaster.h"
#include "shared/helpers/CommonTexts.h"

static const MasterRegistration<GachaRouletteMaster> gachaRouletteRegistration;
static const MasterRegistration<GachaTableMaster> gachaTableRegistration;
static const MasterRegistration<GachaTableRateMaster> gachaTableRateRegistration;
static const MasterRegistration<GachaBonusMaster> gachaBonusRegistration;

const EnumTable& DescribeEnum(GachaRouletteType)
{
    using enum GachaRouletteType;
    static const EnumTable table{
        {PickUpUp, "PickUpUp"},
        {RarityUp, "RarityUp"},
        {StockPresent, "StockPresent"},
    };
    return table;
}

const RecordTable<GachaRouletteMaster>& GachaRouletteMaster::Describe()
{
    static const RecordTable<GachaRouletteMaster> table{
        "GachaRouletteMaster",
        {0, "Id", &GachaRouletteMaster::Id},
        {1, "Type", &GachaRouletteMaster::Type},
        {2, "TargetId", &GachaRouletteMaster::TargetId},
        {3, "EffectValue", &GachaRouletteMaster::EffectValue},
        {4, "DrawLimit", &GachaRouletteMaster::DrawLimit},
    };
    return table;
}

const RecordTable<GachaTableMaster>& GachaTableMaster::Describe()
{
    static const RecordTable<GachaTableMaster> table{
        "GachaTableMaster",
        {0, "Id", &GachaTableMaster::Id},
        {1, "TableId", &GachaTableMaster::TableId},
        {2, "CardId", &GachaTableMaster::CardId},
        {3, "Rate", &GachaTableMaster::Rate},
    };
    return table;
}

const RecordTable<GachaTableRateMaster>& GachaTableRateMaster::Describe()
{
    static const RecordTable<GachaTableRateMaster> table{
        "GachaTableRateMaster",
        {0, "Id", &GachaTableRateMaster::Id},
        {1, "Rates", &GachaTableRateMaster::Rates},
        {2, "RarityIds", &GachaTableRateMaster::RarityIds},
        {3, "TabName", &GachaTableRateMaster::TabName},
        {4, "Description", &GachaTableRateMaster::Description},
    };
    return table;
}

const RecordTable<GachaBonusMaster>& GachaBonusMaster::Describe()
{
    static const RecordTable<GachaBonusMaster> table{
        "GachaBonusMaster",
        {0, "GachaId", &GachaBonusMaster::GachaId},
        {1, "IsMain", &GachaBonusMaster::IsMain},
        {2, "MaxValue", &GachaBonusMaster::MaxValue},
        {3, "TableRatePrimaryKey", &GachaBonusMaster::TableRatePrimaryKey, "GachaTableRateMaster"},
        {4, "TableIds", &GachaBonusMaster::TableIds},
        {5, "Text", &GachaBonusMaster::Text},
    };
    return table;
}

const GachaTableRateMaster* GachaBonusMaster::TableRate() const
{
    return Follow<GachaTableRateMaster>(TableRatePrimaryKey);
}

std::string GachaRouletteMaster::GetName() const
{
    if (IsStock())
        return StockMaster::Get(TargetId)->Name;
    return Format(Type == GachaRouletteType::PickUpUp ? CommonTextType::GachaRoulettePickUpUpItemName
                                                      : CommonTextType::GachaRouletteRarityUpItemName,
                  EffectValue);
}

std::string GachaRouletteMaster::GetDescription(int totalSteps) const
{
    return IsStock() ? StockMaster::Get(TargetId)->Summary
                     : Format(CommonTextType::GachaRouletteItemDescription, totalSteps);
}

std::vector<std::int64_t>
GachaTableRateMaster::GetModifiedRates(const std::vector<const GachaRouletteMaster*>& roulettes) const
{
    std::vector<std::int64_t> rates(Rates.begin(), Rates.end());

    // Several of the roulette effects that the player has won may raise the chance of a rarity. Their factors are
    // multiplied. But only one rarity gets the product: the one that the last of these effects names.
    std::int64_t factor = 1;
    int target = 0;
    for (const GachaRouletteMaster* won : roulettes) {
        if (won->Type == GachaRouletteType::RarityUp && 0 <= won->TargetId && won->TargetId < std::ssize(rates)) {
            factor *= won->EffectValue;
            target = won->TargetId;
        }
    }
    if (factor == 1)
        return rates;

    std::vector<int> others;
    for (int slot = 0; slot < std::ssize(rates); ++slot)
        if (slot != target)
            others.push_back(slot);
    std::ranges::stable_sort(others, std::greater(), [this](int slot) { return Rates[slot]; });

    std::int64_t excess = rates[target] * (factor - 1);
    rates[target] += excess;
    for (const int slot : others) {
        const std::int64_t taken = std::min(rates[slot], excess);
        rates[slot] -= taken;
        excess -= taken;
    }
    return rates;
}
