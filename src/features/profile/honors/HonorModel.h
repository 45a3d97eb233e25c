#pragma once

#include "engine/streams/Subject.h"
#include "master/profile/ProfileMasters.h"

// The honours that the player shows beside their name, while the player is changing them. The player selects a slot and
// an honour, in any order. The honour is put into the slot when both are selected.
class HonorModel {
public:
    // Null stands for an empty slot.
    using Honors = std::vector<const HonorMaster*>;

    explicit HonorModel(bool hasPass);

    const Honors& Equipped() const { return _equipped; }
    // Returns Equipped() without the empty slots.
    Honors Worn() const;
    // Returns the player's honours of the selected type, in the order in which the player has got them. Honours that
    // belong to a pass come last, and are only included while the player has it.
    Honors List() const;
    bool HasChangeEquip() const { return Worn() != _old; }
    std::optional<int> SelectedEquipIndex() const { return _selectedEquipIndex; }
    const HonorMaster* SelectedListHonor() const { return _selectedListHonor; }
    const Stream<>& OnUpdate() const { return _onUpdate; }

    // Selecting the same slot or honour a second time clears the selection. Passing nothing or null clears it too.
    void SelectEquip(std::optional<int> index);
    void SelectList(const HonorMaster* honor);
    void SelectType(HonorType type);
    // Puts the honour into the selected slot. Null empties the slot. Does nothing when no slot is selected.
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
