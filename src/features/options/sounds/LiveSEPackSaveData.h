#pragma once

#include "ui/sorting/ISortFilterSaveData.h"

// Remembers how the list of sound packs was sorted and shown, which pack was selected, and which packs the player has
// bought or seen. Every function that changes something also saves it, except ResetSortFilter().
class LiveSEPackSaveData : public SortFilterSaveData<LiveSEPackSaveData> {
public:
    int PackListColumnCount = 0;
    int SelectedPackId = 0;

    // The packs that were bought on this device.
    const std::vector<int>& OwnedPackIds() const { return _ownedPackIds; }
    void SaveOwnedPackId(int packId);
    void RemoveOwnedPackIdsExcept(const std::set<int>& stillOwned);

    void MarkAsRead(int packId);
    bool IsNew(int packId) const { return std::ranges::count(_checkedPackIds, packId) == 0; }
    // Whether a pack is on sale that the player has not seen yet.
    bool HasNewLiveSEPack() const;

    static const RecordTable<LiveSEPackSaveData>& Describe();

private:
    void AddAndSave(std::vector<int>& packIds, int packId);

    std::vector<int> _ownedPackIds;
    std::vector<int> _checkedPackIds;
};
