#include "features/profile/page/ProfileConfigPopup.h"

#include "engine/layout/CloneShown.h"
#include "features/profile/page/ProfileConfigToggle.h"
#include "net/ApiClient.h"
#include "shared/api/IUserService.h"

using Shared::Services::IUserService;

REGISTER_COMPONENT(ProfileConfigPopup, QZVPopupContentBase);

Task<> ProfileConfigPopup::ShowAsync()
{
    SetTitle(CommonTextType::ProfileSetting);
    co_await PrepareAsync(CreateTogglesAsync());
    const auto close = co_await AddCloseButtonAsync();
    close->GetButton()->OnClick.Add(this, [this] { Send(); });
    co_await QZVPopupContentBase::ShowAsync();
}

Task<> ProfileConfigPopup::CreateTogglesAsync()
{
    const auto disabled = co_await ApiClient::Create<IUserService>().GetProfileConfigsAsync();
    std::ranges::copy_if(disabled, std::back_inserter(_unknownTypes), [](auto type) { return !IsDefined(type); });
    for (const ProfileAccessType type : EnumValues<ProfileAccessType>()) {
        const auto toggle = CloneShown(_configToggleBase);
        toggle->Render(type, std::ranges::count(disabled, type) > 0);
        toggle->GetToggle()->OnChanged.Add(this, [this] { Send(); });
        _toggles.emplace_back(toggle, type);
    }
}

void ProfileConfigPopup::Send() const
{
    std::vector<ProfileAccessType> disabled = _unknownTypes;
    for (const auto& [toggle, type] : _toggles) {
        if (toggle->IsDisable())
            disabled.push_back(type);
    }
    ApiClient::Create<IUserService>().SetProfileConfigsAsync(disabled).Forget();
}
