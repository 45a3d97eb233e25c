#pragma once

#include "engine/streams/Subject.h"
#include "features/stamps/StampSelectModel.h"
#include "master/profile/ProfileMasters.h"

#include <list>

// The slots for favourite stamps, while the player edits them. Stamps are compared by the address of their table row.
// So the slots must refer to the same rows as the pages from which the player picks stamps. Each empty slot has a blank
// row of its own.
class StampFavoriteModel {
public:
    StampFavoriteModel();

    // The selected stamp: an entry of Pages() or of FavoriteStamps(). For an empty slot, this is a blank StampMaster
    // with the id 0. Null if nothing is selected.
    const Property<const StampMaster*>& SelectedStamp() const { return _selectedStamp; }
    const std::vector<const StampMaster*>& FavoriteStamps() const { return _favoriteStamps; }
    // Returns the pages of the open tab. A stamp that is also in a slot has the same pointer in both places, even if an
    // update of the tables has created a new row for the stamp.
    std::vector<StampSelectModel::Stamps> Pages() const;
    // Emits the index of each slot whose entry has changed.
    const Stream<int>& OnReplace() const { return _onReplace; }
    // The stamp ids by slot, with 0 for an empty one.
    std::vector<int> FavoriteIds() const;

    bool HasChangeFavoriteStamp() const { return FavoriteIds() != _storedIds; }
    bool HasFavoriteSelected() const { return SlotOf(_selectedStamp.Get()).has_value(); }
    bool CanRemove() const { return HasFavoriteSelected() && _selectedStamp.Get()->Id > 0; }
    bool CanReset() const;

    // `tapped` is a stamp on the pages, or the content of a slot. The first tap selects it, and a second tap clears the
    // selection. Tapping a stamp and a slot, in any order, puts the stamp into the slot. Tapping two slots swaps their
    // contents, unless both are empty.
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
