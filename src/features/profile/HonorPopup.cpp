#include "features/profile/HonorPopup.h"

#include "master/profile/ProfileMasters.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(HonorPopup, QZVPopupContentBase);

Task<> HonorPopup::ShowAsync(const HonorMaster* honor)
{
    SetTitle(CommonTextType::HonorDetail);
    TextureExtensions::BindAsync(honor->GetTextureAsync(), _icon).Forget();
    _text->SetText(honor->Description);
    co_await AddCloseButtonAsync(CommonTextType::Close);
    co_await ShowAsync();
}
