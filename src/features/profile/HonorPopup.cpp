#include "features/profile/HonorPopup.h"

#include "features/profile/HonorIcon.h"
#include "master/profile/ProfileMasters.h"

REGISTER_COMPONENT(HonorPopup, QZVPopupContentBase);

Task<> HonorPopup::ShowAsync(const HonorMaster* honor)
{
    SetTitle(CommonTextType::HonorDetail);
    _icon->Setup(honor);
    _text->SetText(honor->Description);
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
