#include "features/profile/page/ProfileConfigToggle.h"

#include "assets/sound/SoundExtensions.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(ProfileConfigToggle);

void ProfileConfigToggle::Render(ProfileAccessType type, bool isDisable)
{
    _typeNameText->SetText(EnumText(type));
    if (type == ProfileAccessType::FriendRequestAvailable || type == ProfileAccessType::DJBoothComment) {
        _offText->SetText(GetText(CommonTextType::NowAccepting));
        _onText->SetText(GetText(CommonTextType::Refuse));
    }

    const auto showState = [this](bool isOn) {
        _onText->SetActive(isOn);
        _offText->SetActive(!isOn);
    };
    _toggle->SetSilently(isDisable);
    showState(isDisable);
    SoundExtensions::AddSE(_toggle->OnChanged, OutgameSE::Select).Add(this, showState);
}
