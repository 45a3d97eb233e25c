#include "features/profile/honors/HonorEquipmentTab.h"

#include "assets/sound/SoundExtensions.h"
#include "features/profile/honors/HonorEquipmentButton.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(HonorEquipmentTab);

void HonorEquipmentTab::UpdateView(const HonorModel::Honors& honors, std::optional<int> selectedIndex)
{
    for (int slot = 0; slot < _equipButtons.Count(); ++slot) {
        const bool exists = slot < std::ssize(honors);
        _equipButtons[slot]->SetActive(exists);
        if (exists)
            _equipButtons[slot]->UpdateView(honors[slot], slot == selectedIndex);
    }
    _removeButton->SetInteractable(selectedIndex && honors.at(*selectedIndex));
}

void HonorEquipmentTab::OnWake()
{
    for (int slot = 0; slot < _equipButtons.Count(); ++slot)
        SoundExtensions::AddSE(_equipButtons[slot]->OnClick()).Add(this, [this, slot] { _onSelect.Emit(slot); });
    OnPress(this, _removeButton, [this] { _onRemove.Emit(); });
}
