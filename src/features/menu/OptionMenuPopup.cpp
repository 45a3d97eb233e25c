#include "features/menu/OptionMenuPopup.h"

#include "app/home/HomeAndMenuButtons.h"
#include "engine/services/AddressOpener.h"
#include "features/publisher/VerdaniSystem.h"
#include "framework/appbase/LongTextPopup.h"
#include "framework/ui/OnPress.h"
#include "shared/services/HomeRecords.h"
#include "ui/NumberBadge.h"

REGISTER_COMPONENT(OptionMenuPopup, FullScreenPopupContentBase);

Task<> OptionMenuPopup::ShowAsync(const HomeNotifications& notifications)
{
    SetTitle(CommonTextType::Menu);
    LongTextPopup::SetFileTrigger(_termsOfServiceButton->OnClick, CommonTextType::TermsOfService, "terms_of_service");
    LongTextPopup::SetFileTrigger(_privacyPolicyButton->OnClick, CommonTextType::PrivacyPolicy, "privacy_policy");
    OnPress(this, _verdaniMemberButton, [] { AddressOpener::Get().OpenWebPage(VerdaniSystem::GetVerdaniMemberURL()); });
    _friendRequestBadge->SetUp(CountOf(notifications, Shared::Services::HomeNotificationType::FriendRequest));
    _sceneHubButtons->SetBadge(notifications);
    return ShowAsync(true);
}
