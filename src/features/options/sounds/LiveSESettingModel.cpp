#include "features/options/sounds/LiveSESettingModel.h"

#include "features/options/sounds/LiveSEPackSaveData.h"

namespace {

std::vector<LiveSEPackModel::Pointer> PacksToUseOrBuy(const std::set<int>& ownedIds, const LiveSEPackSaveData& saveData)
{
    std::vector<LiveSEPackModel::Pointer> packs;
    for (const LiveSEPackMaster* master : LiveSEPackMaster::GetList()) {
        const LiveSEPackModel pack{master, ownedIds.contains(master->Id), saveData.IsNew(master->Id)};
        if ((pack.IsOwned && master->IsValidTerm()) || pack.IsOnSale())
            packs.push_back(std::make_shared<LiveSEPackModel>(pack));
    }
    return packs;
}

} // namespace

LiveSESettingModel::LiveSESettingModel(const std::set<int>& ownedPackIds, Shared::Objects::LiveSE preset,
                                       std::shared_ptr<LiveSEPackSaveData> saveData)
    : PackListModel(std::make_shared<LiveSEPackListModel>(PacksToUseOrBuy(ownedPackIds, *saveData), saveData)),
      FavoriteSEs(LiveSEModel::SlotsOf(preset.LiveSEIds)),
      CurrentPreset(std::move(preset)),
      _saveData(std::move(saveData))
{
    SelectSEPack(_saveData->SelectedPackId);
}

std::vector<const LiveSEMaster*> LiveSESettingModel::SelectedContents() const
{
    return SelectedPack ? SelectedPack->Contents() : std::vector<const LiveSEMaster*>();
}

bool LiveSESettingModel::HasChangeFavoriteSE() const
{
    return LiveSEModel::IdsOf(FavoriteSEs) != LiveSEModel::IdsOf(LiveSEModel::SlotsOf(CurrentPreset.LiveSEIds));
}

void LiveSESettingModel::SelectSEPack(int packId)
{
    const auto listed = PackListModel->CurrentFilteredData();
    const auto found = std::ranges::find(listed, packId, &LiveSEPackModel::Id);
    SelectedPack = found != listed.end() ? *found : listed.empty() ? nullptr : listed.front();
    SelectedSE.Set(nullptr);

    if (SelectedPack && (SelectedPack->IsNew || SelectedPack->Id() != _saveData->SelectedPackId)) {
        SelectedPack->IsNew = false;
        _saveData->SelectedPackId = SelectedPack->Id();
        _saveData->MarkAsRead(SelectedPack->Id());
    }
}

bool LiveSESettingModel::AssignSelectedSE(LiveSECategory slot)
{
    const LiveSEMaster* picked = SelectedSE.Get();
    const auto target = std::ranges::find(FavoriteSEs, slot, &LiveSEModel::Slot);
    if (!picked || target == FavoriteSEs.end() || !(*target)->CanBeReplacedBy(picked))
        return false;
    *target = LiveSEModel::Create(slot, picked);
    SelectedSE.Set(nullptr);
    return true;
}

void LiveSESettingModel::SetRecommendSEs()
{
    const auto contents = SelectedContents();
    for (LiveSEModel::Pointer& slot : FavoriteSEs) {
        const auto recommended = std::ranges::find_if(contents, [&](const LiveSEMaster* sound) {
            return sound->IsPreset && sound->Category == slot->Slot && slot->CanBeReplacedBy(sound);
        });
        if (recommended != contents.end())
            slot = LiveSEModel::Create(slot->Slot, *recommended);
    }
    SelectedSE.Set(nullptr);
}
