#include "features/options/sounds/slots/LiveSEFavoriteCell.h"

#include "features/options/sounds/slots/LiveSEButton.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(LiveSEFavoriteCell);

void LiveSEFavoriteCell::SetData(LiveSEModel::Pointer model)
{
    FavoriteGridCell::SetData(model);
    ShowTexture(model->Master->LiveSEPackMaster()->GetTextureAsync(), _packImage);
    _seButton->SetData(model->Master);
    _categoryName->SetText(EnumText(model->Slot));
}

void LiveSEFavoriteCell::SetButtonInteractable(const LiveSEMaster* target)
{
    const bool canTake = target && Model()->CanBeReplacedBy(target);
    FavoriteGridCell::SetButtonInteractable(!target || canTake);
    Select(canTake);
}
