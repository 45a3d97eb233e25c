#include "features/events/slot/SlotAutoSaveData.h"

#include "core/RecordTable.h"
#include "features/events/slot/SlotAutoResultPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/events/EventMaster.h"
#include "master/events/SlotMasters.h"
#include "shared/Player.h"

const RecordTable<SlotAutoSaveData>& SlotAutoSaveData::Describe()
{
    static const RecordTable<SlotAutoSaveData> table{
        "SlotAutoSaveData",
        {"EventId", &SlotAutoSaveData::EventId},
        {"EventStart", &SlotAutoSaveData::EventStart},
        {"Multiplier", &SlotAutoSaveData::Multiplier},
        {"StockBefore", &SlotAutoSaveData::StockBefore},
        {"StockLeft", &SlotAutoSaveData::StockLeft},
        {"RewardIds", &SlotAutoSaveData::RewardIds},
        {"ChanceCount", &SlotAutoSaveData::ChanceCount},
    };
    return table;
}

int SlotAutoSaveData::StockAmount() const
{
    return StockLeft.value_or(Player::GetStockNum(EventMaster::Get(EventId)->StockId));
}

int SlotAutoSaveData::UseAmount() const
{
    return EventMaster::Get(EventId)->StockAmountPerUse * Multiplier;
}

std::vector<const SlotRewardMaster*> SlotAutoSaveData::RewardMasters() const
{
    std::vector<const SlotRewardMaster*> rewards;
    for (const int id : RewardIds)
        if (const SlotRewardMaster* reward = SlotRewardMaster::GetOrDefault(id))
            rewards.push_back(reward);
    return rewards;
}

Task<> SlotAutoSaveData::ShowResultAndResetAsync(const EventMaster* current)
{
    SlotAutoSaveData record = Load();
    const bool isOfThisTurn =
        record.EventId == current->Id && record.EventStart.value_or(current->StartDate) == current->StartDate;
    if (!record.RewardIds.empty() && isOfThisTurn)
        co_await OpenPopupAsync<SlotAutoResultPopup>(record);
    record.RewardIds.clear();
    record.ChanceCount = 0;
    record.Save();
}
