#include "features/options/OptionMenuPopup.h"

#include "engine/services/AddressOpener.h"
#include "features/exchange/ExchangeShopListSaveData.h"
#include "features/music/prepare/LiveModeSelectPresenter.h"
#include "features/options/sounds/LiveSEPackSaveData.h"
#include "features/publisher/VerdaniSystem.h"
#include "features/shop/DiamondShopSaveData.h"
#include "framework/appbase/LongTextPopup.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "shared/Player.h"
#include "shared/services/HomeRecords.h"
#include "ui/NumberBadge.h"

REGISTER_COMPONENT(OptionMenuPopup, FullScreenPopupContentBase);

namespace {

// No link, for the hub shows one of the counts too.
Task<> OpenLiveHubAsync(Ref<OptionMenuPopup> menu, HomeNotifications notifications)
{
    co_await menu->HideAsync();
    if (SceneManager::CurrentScene().As<LiveModeSelectPresenter>())
        co_return;
    co_await SceneManager::LoadSceneAsync<LiveModeSelectPresenter>([notifications](Ref<LiveModeSelectPresenter> hub) {
        hub->SetBadge(notifications);
        return Task<>();
    });
}

} // namespace

Task<> OptionMenuPopup::ShowAsync(const HomeNotifications& notifications)
{
    SetTitle(CommonTextType::Menu);
    LongTextPopup::SetFileTrigger(_termsOfServiceButton->OnClick, CommonTextType::TermsOfService, "terms_of_service");
    LongTextPopup::SetFileTrigger(_privacyPolicyButton->OnClick, CommonTextType::PrivacyPolicy, "privacy_policy");
    _playerIdText->SetText("ID " + Player::Data->Profile->PlayerId.value_or(""));
    OnPress(this, _liveButton, [this, notifications] { return OpenLiveHubAsync(Ref(this), notifications); });
    OnPress(this, _verdaniMemberButton, [] { AddressOpener::Get().OpenWebPage(VerdaniSystem::GetVerdaniMemberURL()); });
    SetBadges(notifications);
    return ShowAsync(true);
}

void OptionMenuPopup::SetBadges(const HomeNotifications& notifications)
{
    using enum Shared::Services::HomeNotificationType;
    _friendRequestBadge->SetUp(CountOf(notifications, FriendRequest));
    _liveNewBadge->SetActive(CountOf(notifications, Event) > 0);
    _gachaFreeBadge->SetActive(CountOf(notifications, FreeGacha) > 0);
    _missionNewBadge->SetActive(CountOf(notifications, Mission) > 0);
    _exchangeNewBadge->SetActive(ExchangeShopListSaveData::Load().AnyUnchecked());
    _diamondShopNewBadge->SetActive(DiamondShopSaveData::Load().HasNewProductItem());
    _clubNewBadge->SetActive(CountOf(notifications, GuestBook) > 0 || LiveSEPackSaveData::Load().HasNewLiveSEPack());
}
