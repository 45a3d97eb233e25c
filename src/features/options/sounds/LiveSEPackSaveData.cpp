#include "features/options/sounds/LiveSEPackSaveData.h"

#include "app/home/HomeNews.h"
#include "master/live/LiveSEMaster.h"

static const HomeNews newPacks(HomeButton::Club, [] { return LiveSEPackSaveData::Load().HasNewLiveSEPack(); });

void LiveSEPackSaveData::SaveOwnedPackId(int packId)
{
    AddAndSave(_ownedPackIds, packId);
}

void LiveSEPackSaveData::RemoveOwnedPackIdsExcept(const std::set<int>& stillOwned)
{
    std::erase_if(_ownedPackIds, [&](int packId) { return !stillOwned.contains(packId); });
    Save();
}

void LiveSEPackSaveData::MarkAsRead(int packId)
{
    AddAndSave(_checkedPackIds, packId);
}

bool LiveSEPackSaveData::HasNewLiveSEPack() const
{
    return std::ranges::any_of(LiveSEPackPurchaseMaster::GetList(), [this](const LiveSEPackPurchaseMaster* sale) {
        return sale->IsValidTerm() && IsNew(sale->Id);
    });
}

void LiveSEPackSaveData::AddAndSave(std::vector<int>& packIds, int packId)
{
    if (std::ranges::count(packIds, packId) == 0)
        packIds.push_back(packId);
    Save();
}

const RecordTable<LiveSEPackSaveData>& LiveSEPackSaveData::Describe()
{
    static const RecordTable<LiveSEPackSaveData> table{
        "LiveSEPackSaveData",
        {"SortFilterSetting", SortFilterMember},
        {"PackListColumnCount", &LiveSEPackSaveData::PackListColumnCount},
        {"SelectedPackId", &LiveSEPackSaveData::SelectedPackId},
        {"_ownedPackIds", &LiveSEPackSaveData::_ownedPackIds},
        {"_checkedPackIds", &LiveSEPackSaveData::_checkedPackIds},
    };
    return table;
}
