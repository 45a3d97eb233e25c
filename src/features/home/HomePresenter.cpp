#include "features/home/HomePresenter.h"

#include "app/header/MenuButtonModule.h"
#include "app/header/StatusHeaderModule.h"
#include "app/home/HomeAndMenuButtons.h"
#include "app/links/ChangeOrGoToTitle.h"
#include "app/links/CustomHrefCommand.h"
#include "app/links/DeepLinkManager.h"
#include "app/links/GoHome.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/sound/BGMAttribute.h"
#include "engine/assets/UnusedAssets.h"
#include "engine/scene/Scenes.h"
#include "engine/tasks/Waits.h"
#include "features/home/HomeArrivals.h"
#include "features/home/HomeMissionView.h"
#include "features/home/HomeNotifyIconsView.h"
#include "features/home/LoginPerformances.h"
#include "features/home/background/HomeBackgroundView.h"
#include "features/home/banners/BannerCarousel.h"
#include "features/home/banners/BannerWindowView.h"
#include "features/information/InformationSaveData.h"
#include "features/map/MapModel.h"
#include "features/map/MapPresenter.h"
#include "features/navigator/CharacterModule.h"
#include "framework/PerLogin.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/appbase/InSceneLoading.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/system/CommandMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/Player.h"
#include "shared/api/IHomeService.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/effects/TextureExtensions.h"

using namespace Shared::Services;
using Shared::Objects::TutorialPhase;

REGISTER_COMPONENT(HomePresenter, FadeModuleBase);

static const SceneLink homeLink("Home");

namespace {

const BGMAttribute Music{"bgm_0002"};

// The town has been shown since its present state began.
PerLogin<bool> alreadyShowForceMap;

// The login sheets that were stamped and not seen yet.
PerLogin<OrderedMap<int, Shared::Objects::LoginBonus>> unseenBonuses;

// Not a member: what the server hands out must reach the player, also when home has gone by then.
Task<std::shared_ptr<const HomeDataResponse>> FetchAsync()
{
    const auto read = InformationSaveData::Load().ReadInformationIds;
    const auto service = ApiClient::Create<IHomeService>();
    const auto news =
        std::make_shared<const HomeDataResponse>(co_await Merged(service.GetHomeDataAsync({read.begin(), read.end()})));
    HomeArrivals::Add(HomeShare::ReceiveAll(*news));
    // One without a new stamp does not hide a stamp that nobody has seen.
    for (const auto& [id, bonus] : news->LoginBonuses)
        if (bonus.isGetNow() || !unseenBonuses->contains(id))
            (*unseenBonuses)[id] = bonus;
    co_return news;
}

// Something there insists on being seen, once. Home stays where it is the very first screen: whoever begins a run with
// it wants just that.
bool IsTownFirst()
{
    if (MapModel::Instance()->NeedsUpdateMap()) {
        *alreadyShowForceMap = false;
        MapModel::DeleteInstance();
    }
    return SceneManager::CurrentScene() && !TutorialManager::IsTutorial() && MapModel::Instance()->HasForceDisplayMap()
           && !std::exchange(*alreadyShowForceMap, true);
}

const HookUp refresh(HomeShare::Refresh, [] {
    if (const auto home = SceneManager::CurrentScene().As<HomePresenter>())
        home->GetHomeDataAsync().RunInBackground();
});

// Whoever comes from the title or a live has no button left there. Without a town they see home at once.
Task<> GoToTownAsync()
{
    SceneManager::ClearBackSceneStack();
    if (co_await IsStuckAfterAsync(
            SceneManager::LoadSceneAsync<MapPresenter>([](Ref<MapPresenter> town) { town->DisableHeaders(); })))
        co_await ChangeOrGoToTitleAsync(GoHomeAsync());
}

} // namespace

void HomePresenter::AddOpenTask(std::function<Task<>()> task)
{
    HomeArrivals::Add({std::move(task)});
}

Task<> HomePresenter::InitializeAsync()
{
    bool isTownFirst = false;
    RunGuarded([&] { isTownFirst = IsTownFirst(); });
    if (isTownFirst) {
        GoToTownAsync().Forget();
        co_await CancelHere();
    }
    // When this fails, the former screen stays, and its links must go on working.
    OnExit restoreLinks([wereEnabled = DeepLinkManager::Enabled()] { DeepLinkManager::SetEnabled(wereEnabled); });
    DeepLinkManager::SetEnabled(false);
    AssetBundleAssetLoader::Instance()->ClearCacheAll();
    UnloadUnusedAssets();
    const Task<> background = _background->InitializeAsync(_characterModule);
    if (const auto fetched = co_await Outcome(GetHomeDataAsync()); !fetched) {
        LOG_ERROR("Home opens without its news: {}", MessageOf(fetched.Error()));
        ShowNews({}, {});
        ShowBanners({});
    }
    co_await background;
    restoreLinks.Never();

    _statusHeaderModule->ShowNameplate();
    _statusHeaderModule->OnRecoverVoltageByDiamond().Subscribe(this,
                                                               [this] { TellOfPaymentAsync().RunInBackground(); });
    ShowCampaignButtonAsync().Forget();

    const auto askToLeave = [this] {
        ConfirmReturnToTitleAsync().Forget();
        return true;
    };
    AndroidBackKey::RegisterCallback(askToLeave, [self = Ref<HomePresenter>(this)] { return !self; });
    SceneManager::ClearBackSceneStack();
}

Task<> HomePresenter::OpenAsync()
{
    _isOpen = true;
    Music.Play();
    InSceneLoading::HideAsync().Forget();
    return FadeModuleBase::OpenAsync();
}

Task<> HomePresenter::FinishOpenAsync()
{
    // The former screen may have begun a song, or have turned links on, as it went.
    Music.Play();
    DeepLinkManager::SetEnabled(false);
    _background->OnFirstShow();
    co_await FadeModuleBase::FinishOpenAsync();
    // Links stay off until that is over. One of these may lead elsewhere, and that screen may not open.
    const Task<> telling = TellNewsAsync();
    co_await Until(this, [telling] { return !telling.IsRunning() && !SceneManager::IsLoading(); });
    DeepLinkManager::SetEnabled(true);
    co_await telling;
}

Task<> HomePresenter::TellNewsAsync()
{
    // A first live that could not be played has led here, where nothing is open to a newcomer yet.
    if (TutorialManager::IsMainTutorial() && Player::Data->TutorialPhase < TutorialPhase::FinishAssistOption)
        co_return TutorialManager::StartGameAsync().Forget();
    co_await HomeArrivals::ShowAllAsync(this);
    if (TutorialManager::IsMainTutorial())
        co_await TutorialManager::PlayAdvAsync();
    _buttonsView->ShowTutorialNavigator();
}

Task<> HomePresenter::TellOfPaymentAsync()
{
    co_await GetHomeDataAsync();
    co_await HomeArrivals::ShowAllAsync(this);
}

Task<> HomePresenter::GetHomeDataAsync()
{
    const auto news = co_await FetchAsync();
    const auto counts = std::make_shared<HomeNotifications::element_type>(news->Notifications);
    _menuButtonModule->SetNotifications(counts);
    _statusHeaderModule->SetNotifications(counts);
    ShowNews(counts, news->DisplayMission);
    if (co_await LoginPerformances::PlayAsync(std::exchange(*unseenBonuses, {}), /*isOnTheWayToHome*/ !_isOpen)
        && _isOpen)
        Music.Play();
    // Under the performances the first ones would pass unseen.
    if (!std::exchange(_hasBanners, true))
        ShowBanners(news->HomeBanners);
}

void HomePresenter::ShowNews(HomeNotifications counts, const std::optional<HomeMissionData>& mission)
{
    _buttonsView->SetBadge(counts);
    _notifyView->SetBadge(counts);
    RunGuarded([&] { _missionView->SetMission(mission); });
}

// Those that lead to what this version lacks stay away. One without a link is there to be looked at.
void HomePresenter::ShowBanners(std::vector<Shared::Objects::HomeBanner> banners)
{
    std::erase_if(banners, [](const auto& banner) { return CustomHrefCommand::Create(banner.CustomHref).IsDead(); });
    _banner->Show(banners);
    _bannerWindowView->Show(banners);
}

Task<> HomePresenter::ShowCampaignButtonAsync()
{
    const auto* button = HomeGenericButtonMaster::FirstOrDefault([](const auto* candidate) {
        return candidate->IsValidTerm() && !CustomHrefCommand::Create(candidate->Command).IsDead();
    });
    if (!button)
        co_return;
    _genericHomeButtonText->SetText(DateTimeHelper::GetRemainString(button->EndDate));
    OnPress(this, _genericHomeButton, [button] { CustomHrefCommand::Execute(button->Command); });
    co_await TextureExtensions::BindAsync(button->GetButtonIconImagePath(), _genericHomeButtonImage);
    _genericHomeButton->SetActive(true);
}

Task<> HomePresenter::ConfirmReturnToTitleAsync()
{
    if (co_await ConfirmLossAsync("確認", CommonTextType::ReturnToTitleConfirm))
        SceneManager::LoadSceneAsync("Title").Forget();
}
