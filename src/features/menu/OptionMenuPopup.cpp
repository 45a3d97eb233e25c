#include "features/menu/OptionMenuPopup.h"

#include "app/home/HomeAndMenuButtons.h"
#include "engine/services/AddressOpener.h"
#include "features/profile/page/UserProfilePresenter.h"
#include "features/publisher/VerdaniSystem.h"
#include "framework/appbase/LongTextPopup.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "shared/Player.h"
#include "shared/services/HomeRecords.h"
#include "ui/NumberBadge.h"

REGISTER_COMPONENT(OptionMenuPopup, FullScreenPopupContentBase);

namespace {

// Not a link, for another player's profile is the same screen. Not a member: the menu goes first.
Task<> OpenOwnProfileAsync(Ref<OptionMenuPopup> menu)
{
    co_await menu->HideAsync();
    const auto profile = SceneManager::CurrentScene().As<UserProfilePresenter>();
    if (!profile || !profile->IsShowingMyOwnProfile())
        co_await UserProfilePresenter::VisitAsync(0);
}

} // namespace

Task<> OptionMenuPopup::ShowAsync(const HomeNotifications& notifications)
{
    SetTitle(CommonTextType::Menu);
    LongTextPopup::SetFileTrigger(_termsOfServiceButton->OnClick, CommonTextType::TermsOfService, "terms_of_service");
    LongTextPopup::SetFileTrigger(_privacyPolicyButton->OnClick, CommonTextType::PrivacyPolicy, "privacy_policy");
    OnPress(this, _profileButton, [this] { OpenOwnProfileAsync(this).Forget(); });
    _playerIdText->SetText("ID " + Player::Data->Profile->PlayerId.value_or(""));
    OnPress(this, _verdaniMemberButton, [] { AddressOpener::Get().OpenWebPage(VerdaniSystem::GetVerdaniMemberURL()); });
    SetBadges(notifications);
    return ShowAsync(true);
}

void OptionMenuPopup::SetBadges(const HomeNotifications& notifications)
{
    _friendRequestBadge->SetUp(CountOf(notifications, Shared::Services::HomeNotificationType::FriendRequest));
    _sceneHubButtons->SetBadge(notifications);
}
