#include "tools/pack/StockUses.h"

#include "master/RecurringDate.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/quests/QuestMaster.h"

namespace Packer {
namespace {

template <class Record> void ForEachRow(const SourceTables& tables, FunctionRef<void(const Record&)> visit)
{
    for (const SourceTable::Row& row : tables.at(Record::Describe().Name()).Rows())
        visit(Codecs::As<Record>(row.Record.get()));
}

bool IsUsedUp(const GachaDrawMaster& draw, const GachaMaster& gacha)
{
    if (gacha.Type == GachaType::Audition)
        return gacha.StepLoopCount > 0;
    // A step gacha is never used up, because its steps begin anew in the month after the last one was taken.
    return gacha.Type == GachaType::Normal && draw.DrawLimit > 0 && !draw.IsResetLimitEveryday;
}

bool IsUsedUp(const ExchangeItemMaster& item)
{
    const bool beginsAnew = item.ResetType != DateSelectCategory::None || RecurringDate::IsRecurring(item.EndDate);
    return item.ExchangeCount > 0 && !beginsAnew;
}

} // namespace

std::map<int, Date> LastUses(const SourceTables& tables)
{
    std::map<int, Date> lastUses;
    const auto add = [&lastUses](int stock, Date end) {
        Date& last = lastUses[stock];
        last = std::max(last, RecurringDate::IsRecurring(end) ? SourceTable::NoEnd() : end);
    };
    ForEachRow<GachaDrawMaster>(tables, [&](const GachaDrawMaster& draw) {
        const SourceTable::Row* row = tables.at("GachaMaster").Find({draw.GachaPrimaryKey});
        const GachaMaster* gacha = row ? &Codecs::As<GachaMaster>(row->Record.get()) : nullptr;
        if (gacha && !IsUsedUp(draw, *gacha))
            add(draw.StockPrimaryKey, gacha->EndDate);
    });
    ForEachRow<ExchangeItemMaster>(tables, [&](const ExchangeItemMaster& item) {
        if (!IsUsedUp(item))
            for (const RequiredStock& price : item.GetRequiredStocks())
                add(price.StockId, item.EndDate);
    });
    ForEachRow<QuestMapMaster>(tables, [&](const QuestMapMaster& map) { add(map.RecoveryStockId, map.EndDate); });
    // Players can spend the stocks for limit breaks and stacking at any time, because there is always another card to
    // improve.
    ForEachRow<LimitBreakItemMaster>(
        tables, [&](const LimitBreakItemMaster& price) { add(price.StockPrimaryKey, SourceTable::NoEnd()); });
    ForEachRow<CardStackItemMaster>(
        tables, [&](const CardStackItemMaster& price) { add(price.StockPrimaryKey, SourceTable::NoEnd()); });
    for (const auto& [stock, standIn] : StockMaster::NextConsumeStockIds)
        add(standIn, lastUses[stock]);
    return lastUses;
}

} // namespace Packer
