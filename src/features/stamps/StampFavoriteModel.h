#pragma once

#include "engine/streams/Subject.h"
#include "features/stamps/StampSelectModel.h"
#include "master/profile/ProfileMasters.h"

#include <list>

// The favourite slots while they are edited. Entries are told apart by their address: a stamp is the table's row, in
// a slot as on a page, and each empty slot has a blank row of its own.
class StampFavoriteModel {
public:
    StampFavoriteModel();

    // A slot's entry, a stamp of the pages, or null.
    const Property<const StampMaster*>& SelectedStamp() const { return _selectedStamp; }
    const std::vector<const StampMaster*>& FavoriteStamps() const { return _favoriteStamps; }
    // Of the open tab. What is in a slot has the slot's row, also when an update has brought new ones since.
    std::vector<StampSelectModel::Stamps> Pages() const;
    // The index of a slot that has a new entry.
    const Stream<int>& OnReplace() const { return _onReplace; }
    // 0 for an empty slot.
    std::vector<int> FavoriteIds() const;

    bool HasChangeFavoriteStamp() const { return FavoriteIds() != _storedIds; }
    bool HasFavoriteSelected() const { return SlotOf(_selectedStamp.Get()).has_value(); }
    bool CanRemove() const { return HasFavoriteSelected() && _selectedStamp.Get()->Id > 0; }
    bool CanReset() const;

    // Selects the entry, or lets it change places with the selected one.
    void Tap(const StampMaster* tapped);
    void DeselectPageStamp();
    void RemoveFavoriteStamp();
    void Reset();

    StampSelectModel Category;

private:
    std::optional<int> SlotOf(const StampMaster* entry) const;
    const StampMaster* NewEmptyEntry() { return &_emptyEntries.emplace_back(); }
    void Replace(std::optional<int> slot, const StampMaster* entry);

    std::list<StampMaster> _emptyEntries;
    std::vector<const StampMaster*> _favoriteStamps;
    std::vector<int> _storedIds;
    Property<const StampMaster*> _selectedStamp;
    Subject<int> _onReplace;
};
