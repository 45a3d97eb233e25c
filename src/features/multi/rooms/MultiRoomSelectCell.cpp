#include "features/multi/rooms/MultiRoomSelectCell.h"

#include "master/live/MultiRoomMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MultiRoomSelectCell);

Task<> MultiRoomSelectCell::SetDataAsync(const MultiRoomMaster* master, int currentTotalPower)
{
    SetActive(true);
    _master = master;
    _minimumDeckPowerArea->SetActive(master->MinimumDeckPower > 0);
    _minimumDeckPowerText->SetAmount(master->MinimumDeckPower);

    const bool isLocked = !master->CanJoin(currentTotalPower);
    _toggle->SetInteractable(!isLocked);
    _lockedObject->SetActive(isLocked);
    _lockedIcon->SetActive(isLocked);
    return TextureExtensions::BindAsync(master->GetTexturePath(), _backgroundImage);
}

Stream<int> MultiRoomSelectCell::OnPush()
{
    return _toggle->State().Where([this](bool isOn) { return isOn && _master; }).Select([this](bool) {
        return _master->Id;
    });
}
