#include "features/profile/honors/HonorListScrollView.h"

#include "features/profile/HonorIcon.h"

REGISTER_COMPONENT(HonorListCell);
REGISTER_COMPONENT(HonorListScrollView);

void HonorListCell::UpdateData(const HonorMaster* const& honor)
{
    const bool isEquipped = std::ranges::count(Context->Equipped(), honor) > 0;
    _icon->Setup(honor);
    _select->SetActive(honor == Context->SelectedListHonor());
    _equipped->SetActive(isEquipped);
}

void HonorListCell::OnWake()
{
    _icon->GetButton()->OnClick.Add(this, [this] {
        if (!_equipped->IsActive())
            _onChosen.Invoke();
    });
}
