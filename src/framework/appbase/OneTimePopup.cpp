#include "framework/appbase/OneTimePopup.h"

#include "framework/appbase/Popup.h"

Task<bool> OneTimePopup::ShowOkCancelPopupAsync(CommonTextType textType)
{
    if (IsDisplayed(textType))
        return DoneTask(true);
    SetDisplayed(textType);
    return Popup().ShowOkCancelPopupAsync(textType);
}
