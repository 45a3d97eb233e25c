#pragma once

#include "ui/sorting/ISortFilterSaveData.h"

// How the list of packs was left, and which packs the player has seen. The operations that change it save at once.
class LiveSEPackSaveData : public SortFilterSaveData<LiveSEPackSaveData> {
public:
    int PackListColumnCount = 0;
    int SelectedPackId = 0;

    // Those that were bought on this device.
    const std::vector<int>& OwnedPackIds() const { return _ownedPackIds; }
    void SaveOwnedPackId(int packId);
    void RemoveOwnedPackIdsExcept(const std::set<int>& stillOwned);

    void MarkAsRead(int packId);
    bool IsNew(int packId) const { return std::ranges::count(_checkedPackIds, packId) == 0; }
    // Among those on sale.
    bool HasNewLiveSEPack() const;

    static const RecordTable<LiveSEPackSaveData>& Describe();

private:
    void AddAndSave(std::vector<int>& packIds, int packId);

    std::vector<int> _ownedPackIds;
    std::vector<int> _checkedPackIds;
};
