#include "features/stamps/StampIcon.h"

#include "master/profile/ProfileMasters.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(StampIcon);

void StampIcon::SetData(const StampMaster* stamp)
{
    FavoriteGridCell::SetData(stamp);
    const bool isEmpty = !stamp || stamp->Id < 1;
    _emptyImage->SetActive(isEmpty);
    _stampImage->SetActive(!isEmpty);
    if (!isEmpty)
        ShowTexture(stamp->GetTextureAsync(), _stampImage);
}
