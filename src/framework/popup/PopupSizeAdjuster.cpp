#include "framework/popup/PopupSizeAdjuster.h"

#include "engine/canvas/Rect.h"
#include "engine/canvas/SizeFitter.h"

REGISTER_COMPONENT(Orvel::Popup::PopupConfig, DataAsset);
REGISTER_COMPONENT(Orvel::Popup::PopupSizeAdjuster);

namespace Orvel::Popup {

void PopupSizeAdjuster::Update()
{
    if (LimitWindowHeight(*_contentFrame, *_contentSizeFitter, _config.Get()->MaxWindowSize->y))
        SetEnabled(false);
}

bool LimitWindowHeight(Rect& window, SizeFitter& fitter, float maxHeight)
{
    const Vector2 size = window.Size();
    if (size.y <= maxHeight)
        return false;
    fitter.SetEnabled(false);
    window.SetSize({size.x, maxHeight});
    return true;
}

} // namespace Orvel::Popup
