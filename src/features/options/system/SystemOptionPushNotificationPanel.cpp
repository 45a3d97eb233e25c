#include "features/options/system/SystemOptionPushNotificationPanel.h"

#include "app/notifications/LocalNotificationSaveData.h"
#include "assets/sound/SoundExtensions.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "net/ApiClient.h"
#include "shared/api/IUserService.h"
#include "ui/tabs/ToggleExtensions.h"

using Shared::Services::IUserService;

REGISTER_COMPONENT(SystemOptionPushNotificationPanel, OptionPanelBase);

namespace {

// Shows which kinds of notifications are switched on. The toggle at index N stands for the kind with the value N.
template <class Kind> void ShowKinds(const std::vector<Ref<Toggle>>& toggles, const std::vector<Kind>& disabled)
{
    for (int index = 0; index < std::ssize(toggles); ++index) {
        toggles[index]->GetNode()->Find<Label>(WithInactive)->SetText(EnumText(Kind(index)));
        toggles[index]->SetSilently(std::ranges::count(disabled, Kind(index)) == 0);
    }
}

template <class Kind> std::vector<Kind> KindsSwitchedOff(const std::vector<Ref<Toggle>>& toggles)
{
    std::vector<Kind> kinds;
    for (int index = 0; index < std::ssize(toggles); ++index) {
        if (!toggles[index]->IsOn())
            kinds.push_back(Kind(index));
    }
    return kinds;
}

} // namespace

Task<> SystemOptionPushNotificationPanel::InitializeAsync()
{
    const auto disabled = co_await ApiClient::Create<IUserService>().GetPushNotificationConfigAsync();
    std::ranges::copy_if(disabled, std::back_inserter(_unknownTypes), [](auto type) { return !IsDefined(type); });
    ShowKinds(_remoteToggles, disabled);
    ShowKinds(_localToggles, LocalNotificationSaveData::Load().DisabledKinds);
    for (const Ref<Toggle>& toggle : KindToggles())
        SoundExtensions::AddSE(toggle->OnChanged);

    const std::vector<Ref<Toggle>> night{_remoteToggles[0], _midnightOffToggle};
    ShowChoice(night, std::ranges::count(disabled, PushNotificationType::Midnight) > 0 ? 1 : 0);
    ToggleExtensions::OnSelectChanged(night);

    OnPress(this, _midnightInfoButton,
            [] { return Popup(CommonTextType::Nighttime).ShowOkPopupAsync(CommonTextType::NIghttimeMessage); });
    OnPress(this, _resetButton, [this] {
        for (const Ref<Toggle>& toggle : KindToggles())
            toggle->SetSilently(true);
    });
}

void SystemOptionPushNotificationPanel::Save()
{
    auto local = LocalNotificationSaveData::Load();
    local.DisabledKinds = KindsSwitchedOff<LocalNotificationKind>(_localToggles);
    local.MidnightDisabled = !_remoteToggles[0]->IsOn();
    local.Save();

    auto disabled = KindsSwitchedOff<PushNotificationType>(_remoteToggles);
    disabled.insert(disabled.end(), _unknownTypes.begin(), _unknownTypes.end());
    ApiClient::Create<IUserService>().SetPushNotificationConfigAsync(disabled).Forget();
}

std::vector<Ref<Toggle>> SystemOptionPushNotificationPanel::KindToggles() const
{
    std::vector<Ref<Toggle>> toggles(std::next(_remoteToggles.begin()), _remoteToggles.end());
    toggles.insert(toggles.end(), _localToggles.begin(), _localToggles.end());
    return toggles;
}
