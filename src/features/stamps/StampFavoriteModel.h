#pragma once

#include "engine/streams/Subject.h"
#include "features/stamps/StampSelectModel.h"
#include "master/profile/ProfileMasters.h"

#include <list>

// The slots for favourite stamps, while the player edits them. An entry is a pointer, and is recognised by its address:
// a stamp is its row in the tables, both in a slot and on a page, and each empty slot has a blank row of its own.
class StampFavoriteModel {
public:
    StampFavoriteModel();

    // An entry of a slot, a stamp on the pages, or null.
    const Property<const StampMaster*>& SelectedStamp() const { return _selectedStamp; }
    const std::vector<const StampMaster*>& FavoriteStamps() const { return _favoriteStamps; }
    // The pages of the open tab. A stamp that is in a slot has the same row on its page, even when an update of the
    // tables has brought new rows since.
    std::vector<StampSelectModel::Stamps> Pages() const;
    // Emits the index of each slot whose entry has changed.
    const Stream<int>& OnReplace() const { return _onReplace; }
    // The stamp ids by slot, with 0 for an empty one.
    std::vector<int> FavoriteIds() const;

    bool HasChangeFavoriteStamp() const { return FavoriteIds() != _storedIds; }
    bool HasFavoriteSelected() const { return SlotOf(_selectedStamp.Get()).has_value(); }
    bool CanRemove() const { return HasFavoriteSelected() && _selectedStamp.Get()->Id > 0; }
    bool CanReset() const;

    // Selects the entry, or deselects it if it was selected. If another entry is selected and one of the two is in a
    // slot, they change places instead.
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
