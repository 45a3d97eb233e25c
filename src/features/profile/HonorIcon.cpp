#include "features/profile/HonorIcon.h"

#include "features/profile/HonorPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/profile/ProfileMasters.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(HonorIcon);

void HonorIcon::Setup(const HonorMaster* honor)
{
    constexpr int Shining = 1;
    _honor = honor;
    _honorIconImage->SetActive(honor != nullptr);
    _honorNotSet->SetActive(!honor);
    _shinyEffect->SetActive(honor && static_cast<int>(honor->EffectType) == Shining);
    if (honor)
        ShowTexture(honor->GetTextureAsync(), _honorIconImage);
}

void HonorIcon::Setup(int honorId)
{
    Setup(HonorMaster::GetOrDefault(honorId));
}

void HonorIcon::OnWake()
{
    _button->OnHold().Subscribe(this, [this] {
        if (_honor)
            OpenPopupAsync<HonorPopup>(_honor).Forget();
    });
}
