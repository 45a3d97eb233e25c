#include "features/shop/boxes/DailyBoxExpirationSaveData.h"

#include "core/RecordTable.h"
#include "features/shop/ConsumableIAPManager.h"
#include "shared/helpers/DateTimeHelper.h"

const RecordTable<DailyBoxExpirationSaveData>& DailyBoxExpirationSaveData::Describe()
{
    static const RecordTable<DailyBoxExpirationSaveData> table{
        "DailyBoxExpirationSaveData",
        {"_ids", &DailyBoxExpirationSaveData::_ids},
        {"_alertedDays", &DailyBoxExpirationSaveData::_alertedDays},
    };
    return table;
}

std::optional<int> DailyBoxExpirationSaveData::DueAlert(int id, Date expireAt) const
{
    const double days = (expireAt - DateTimeHelper::Now()).TotalDays();
    if (days > ConsumableIAPManager::DailyBoxFirstAlertLeftDay)
        return std::nullopt;
    const int alertDay = std::max(static_cast<int>(std::ceil(days)), 0);
    const int* alerted = ExpirationIds.Find(id);
    return alerted && *alerted == alertDay ? std::nullopt : std::optional(alertDay);
}

void DailyBoxExpirationSaveData::MarkAsRead(int id, int leftDay)
{
    ExpirationIds.insert_or_assign(id, leftDay);
    Save();
}

void DailyBoxExpirationSaveData::RemoveOld(int id)
{
    ExpirationIds.erase(id);
    Save();
}

void DailyBoxExpirationSaveData::OnBeforeSerialize()
{
    _ids.clear();
    _alertedDays.clear();
    for (const auto& [id, alerted] : ExpirationIds) {
        _ids.push_back(id);
        _alertedDays.push_back(alerted);
    }
}

void DailyBoxExpirationSaveData::OnAfterDeserialize()
{
    ExpirationIds = {};
    for (std::size_t index = 0; index < std::min(_ids.size(), _alertedDays.size()); ++index)
        ExpirationIds.insert_or_assign(_ids[index], _alertedDays[index]);
}
