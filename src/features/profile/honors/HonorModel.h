#pragma once

#include "engine/streams/Subject.h"
#include "master/profile/ProfileMasters.h"

// The honours that the player is putting on. A slot and an honour are chosen in either order; the second choice fills
// the slot.
class HonorModel {
public:
    // Null is an empty slot.
    using Honors = std::vector<const HonorMaster*>;

    explicit HonorModel(bool hasPass);

    const Honors& Equipped() const { return _equipped; }
    // Without the empty slots.
    Honors Worn() const;
    // The owned ones of the selected type, in the order in which they were gained. Those of the pass are for its
    // holder.
    Honors List() const;
    bool HasChangeEquip() const { return Worn() != _old; }
    std::optional<int> SelectedEquipIndex() const { return _selectedEquipIndex; }
    const HonorMaster* SelectedListHonor() const { return _selectedListHonor; }
    const Stream<>& OnUpdate() const { return _onUpdate; }

    // For both, choosing the same again, or nothing, takes the mark away.
    void SelectEquip(std::optional<int> index);
    void SelectList(const HonorMaster* honor);
    void SelectType(HonorType type);
    // Into the selected slot, if there is one.
    void Equip(const HonorMaster* honor);

private:
    void EquipOrTell();

    Honors _equipped;
    Honors _list;
    Honors _old;
    HonorType _selectedType = HonorType::Common;
    std::optional<int> _selectedEquipIndex;
    const HonorMaster* _selectedListHonor = nullptr;
    Subject<> _onUpdate;
};
