#include "features/profile/honors/HonorEquipmentButton.h"

#include "features/profile/HonorIcon.h"

REGISTER_COMPONENT(HonorEquipmentButton);

Event<>& HonorEquipmentButton::OnClick()
{
    return _icon->GetButton()->OnClick;
}

void HonorEquipmentButton::UpdateView(const HonorMaster* honor, bool isSelected)
{
    _icon->Setup(honor);
    _select->SetActive(isSelected);
}
