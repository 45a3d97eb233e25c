#include "features/quests/QuestMapModel.h"

#include "master/RowsBy.h"
#include "master/quests/QuestMaster.h"

using Shared::Services::QuestMapStatus;

// A map can be in the tables before its blocks have been planned. Such a map is not shown.
static bool HasBlocks(const QuestMapMaster* map)
{
    return !RowsBy<QuestBlockMaster, &QuestBlockMaster::MapPrimaryKey>(map->Id).empty();
}

bool QuestMapData::IsNew() const
{
    return Status && Master->IsValidTerm() && Status->IsNew();
}

void QuestMapModel::SetStatus(std::vector<QuestMapStatus> status)
{
    const bool isShowingMap = !_status.empty() && !BlockData.empty();
    const auto countCleared = [&] {
        const QuestMapStatus* shown = isShowingMap ? FindStatus(CurrentMap->Id) : nullptr;
        return shown ? shown->ClearedOrder : 0;
    };
    const int clearedBefore = countCleared();
    _status = std::move(status);
    const int cleared = countCleared();
    if (clearedBefore < cleared && cleared < static_cast<int>(BlockData.size()))
        NeedsProceedBlock = true;

    // Looks the map up again, because an update of the tables may have changed its prices and dates.
    if (CurrentMap)
        CurrentMap = QuestMapMaster::GetOrDefault(CurrentMap->Id, CurrentMap);

    // If the shown map ends while the player is on it, it stays in the list, so that the player can stay there.
    QuestMapMasters = QuestMapMaster::Where([&](const QuestMapMaster* map) {
        return HasBlocks(map) && (map->IsValidTerm() || (isShowingMap && map->Id == CurrentMap->Id));
    });
    if (_firstSelectMap && HasBlocks(_firstSelectMap) && (isShowingMap || _firstSelectMap->IsValidTerm()))
        ChangeMap(std::exchange(_firstSelectMap, nullptr));
    else if (!isShowingMap && !(CurrentMap && CurrentMap->IsValidTerm()))
        ChangeMap(ChooseMap());
}

// Chooses the map to show by default. Prefers maps that have an uncleared block and can still be played today, and
// among these the map with the most plays left. Returns null when no map is open.
const QuestMapMaster* QuestMapModel::ChooseMap() const
{
    std::vector<QuestMapStatus> open = _status;
    std::erase_if(open, [this](const QuestMapStatus& status) {
        return std::ranges::find(QuestMapMasters, status.Id, &QuestMapMaster::Id) == QuestMapMasters.end();
    });
    std::ranges::stable_sort(open, std::greater(), [](const QuestMapStatus& status) {
        return std::pair(status.IsNew(), status.PlayableCount);
    });
    return open.empty() ? nullptr : QuestMapMaster::Get(open.front().Id);
}

void QuestMapModel::UpdateCurrentData()
{
    BlockData.clear();
    CurrentStatus = {};
    if (!CurrentMap)
        return;
    // When the server has no record of the map, nothing on it has been cleared yet.
    const QuestMapStatus* status = FindStatus(CurrentMap->Id);
    CurrentStatus = status ? *status : QuestMapStatus{.Id = CurrentMap->Id};
    for (const QuestBlockMaster* block : QuestBlockMaster::GetList()) {
        if (block->MapPrimaryKey == CurrentMap->Id)
            BlockData.push_back({.Master = block, .Status = GetUnlockStatus(block->Order)});
    }
}

void QuestMapModel::ChangeMap(const QuestMapMaster* map)
{
    if (CurrentMap && map && CurrentMap->Id == map->Id)
        return;
    CurrentMap = map;
    UpdateCurrentData();
    SelectFirstUnclearedBlock();
}

void QuestMapModel::ChangeMap(int index)
{
    ChangeMap(QuestMapMasters.at(static_cast<std::size_t>(index)));
}

void QuestMapModel::SelectFirstUnclearedBlock()
{
    SelectedIndex = std::min(static_cast<int>(BlockData.size()) - 1, CurrentStatus.ClearedOrder);
}

QuestBlockUnlockStatus QuestMapModel::GetUnlockStatus(int order) const
{
    if (order <= CurrentStatus.ClearedOrder)
        return QuestBlockUnlockStatus::Cleared;
    return order == CurrentStatus.ClearedOrder + 1 ? QuestBlockUnlockStatus::Unlocked : QuestBlockUnlockStatus::Locked;
}

int QuestMapModel::SelectedMapIndex() const
{
    const auto map = std::ranges::find_if(
        QuestMapMasters, [this](const QuestMapMaster* other) { return CurrentMap && other->Id == CurrentMap->Id; });
    return map == QuestMapMasters.end() ? -1 : static_cast<int>(map - QuestMapMasters.begin());
}

const QuestBlockData* QuestMapModel::CurrentBlock() const
{
    const bool exists = SelectedIndex >= 0 && SelectedIndex < static_cast<int>(BlockData.size());
    return exists ? &BlockData[static_cast<std::size_t>(SelectedIndex)] : nullptr;
}

std::vector<QuestMapData> QuestMapModel::MapData() const
{
    std::vector<QuestMapData> data;
    for (std::size_t index = 0; index < std::min(QuestMapMasters.size(), _status.size()); ++index) {
        const QuestMapMaster* map = QuestMapMasters[index];
        const QuestMapStatus* status = FindStatus(map->Id);
        data.push_back({.Master = map, .Status = status ? std::optional(*status) : std::nullopt});
    }
    return data;
}

const QuestMapStatus* QuestMapModel::FindStatus(int mapId) const
{
    const auto status = std::ranges::find(_status, mapId, &QuestMapStatus::Id);
    return status == _status.end() ? nullptr : &*status;
}
