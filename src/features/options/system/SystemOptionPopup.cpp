#include "features/options/system/SystemOptionPopup.h"

REGISTER_COMPONENT(SystemOptionPopup, MultiTabOptionPopup);

Task<> SystemOptionPopup::ShowAsync()
{
    SetTitle(CommonTextType::SystemOption);
    return MultiTabOptionPopup::ShowAsync();
}
