#include "features/profile/honors/HonorListScrollView.h"

#include "features/profile/HonorIcon.h"

REGISTER_COMPONENT(HonorListCell);
REGISTER_COMPONENT(HonorListScrollView);

void HonorListCell::UpdateData(const HonorMaster* const& honor)
{
    const bool isEquipped = std::ranges::count(Context->Equipped(), honor) > 0;
    _icon->Setup(honor);
    _icon->GetButton()->SetInteractable(!isEquipped);
    _select->SetActive(honor == Context->SelectedListHonor());
    _equipped->SetActive(isEquipped);
}

Event<>& HonorListCell::OnSelected()
{
    return _icon->GetButton()->OnClick;
}
