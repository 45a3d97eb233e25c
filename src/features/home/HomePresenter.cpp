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

// Whether the town has already opened in place of the home screen, because it has a map that the player must see first.
// Reset when the contents of the town have changed (see MapModel::NeedsUpdateMap()).
PerLogin<bool> alreadyShowForceMap;

// The login bonuses whose sheets have not been shown to the player yet.
PerLogin<OrderedMap<int, Shared::Objects::LoginBonus>> unseenBonuses;

// Requests the news, and keeps the notices and login bonuses until they are shown. This is a free function, so that
// nothing gets lost if the player leaves home before the reply arrives.
Task<std::shared_ptr<const HomeDataResponse>> ReceiveNewsAsync()
{
    const auto read = InformationSaveData::Load().ReadInformationIds;
    const auto service = ApiClient::Create<IHomeService>();
    const auto news =
        std::make_shared<const HomeDataResponse>(co_await Merged(service.GetHomeDataAsync({read.begin(), read.end()})));
    HomeArrivals::Add(HomeNews::ReceiveAll(*news));
    // If the new reply has no new stamp for a login bonus, the entry from the earlier reply is kept, so that the player
    // still gets to see the earlier stamp.
    for (const auto& [id, bonus] : news->LoginBonuses)
        if (bonus.isGetNow() || !unseenBonuses->contains(id))
            (*unseenBonuses)[id] = bonus;
    co_return news;
}

void RenewTownIfMapsChanged()
{
    if (MapModel::Instance()->NeedsUpdateMap()) {
        *alreadyShowForceMap = false;
        MapModel::DeleteInstance();
    }
}

// Whether to open the town in place of the home screen, because the player must see one of its maps first. The town
// opens for this reason only once, until its contents change (see `alreadyShowForceMap`). It never does so during the
// tutorial, or without a previous screen, as after a debug start.
bool IsTownFirst()
{
    return SceneManager::CurrentScene() && !TutorialManager::IsTutorial() && !*alreadyShowForceMap
           && MapModel::Instance()->HasForceDisplayMap();
}

const HookUp refresh(HomeNews::Refresh, [] {
    if (const auto home = SceneManager::CurrentScene().As<HomePresenter>())
        home->GetHomeDataAsync().RunInBackground();
});

// Opens the town. If that fails, opens home, and if that fails too, the title. The player cannot simply stay on the
// previous screen, because it may have no usable button left, for example after a live.
Task<> GoToTownAsync()
{
    *alreadyShowForceMap = true;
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
    RunGuarded([&] {
        RenewTownIfMapsChanged();
        isTownFirst = IsTownFirst();
    });
    if (isTownFirst) {
        GoToTownAsync().Forget();
        co_await CancelHere();
    }
    // If home does not open, the player stays on the previous screen, where deep links must work as before.
    OnExit restoreLinks([wereEnabled = DeepLinkManager::Enabled()] { DeepLinkManager::SetEnabled(wereEnabled); });
    DeepLinkManager::SetEnabled(false);
    AssetBundleAssetLoader::Instance()->ClearCacheAll();
    UnloadUnusedAssets();
    const Task<> background = _background->InitializeAsync(_characterModule);
    if (const auto fetched = co_await Outcome(GetHomeDataAsync()); !fetched) {
        LOG_ERROR("The home screen opens without news and banners, because they could not be loaded: {}",
                  MessageOf(fetched.Error()));
        ShowNews({}, {});
        ShowBanners({});
    }
    co_await background;
    restoreLinks.Cancel();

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
    // The previous screen may have started other music or enabled deep links while it was closing.
    Music.Play();
    DeepLinkManager::SetEnabled(false);
    _background->OnFirstShow();
    co_await FadeModuleBase::FinishOpenAsync();
    // Deep links stay disabled while notices are shown, and while a notice is opening another screen. If the other
    // screen fails to open, the player stays on the home screen, and deep links are enabled again.
    const Task<> telling = TellNewsAsync();
    co_await Until(this, [telling] { return !telling.IsRunning() && !SceneManager::IsLoading(); });
    DeepLinkManager::SetEnabled(true);
    co_await telling;
}

Task<> HomePresenter::TellNewsAsync()
{
    // If the first live of the tutorial could not be opened, new players end up on the home screen, where they cannot
    // do anything yet. So the tutorial is continued.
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
    const auto news = co_await ReceiveNewsAsync();
    const auto counts = std::make_shared<HomeNotifications::element_type>(news->Notifications);
    _menuButtonModule->SetNotifications(counts);
    _statusHeaderModule->SetNotifications(counts);
    ShowNews(counts, news->DisplayMission);
    const bool havePlayed =
        co_await LoginPerformances::PlayAsync(std::exchange(*unseenBonuses, {}), /*isOnTheWayToHome*/ !_isOpen);
    // Some of the animations stop or replace the music of the home screen. If home is not open yet, OpenAsync() will
    // start the music.
    if (havePlayed && _isOpen)
        Music.Play();
    // The banners change automatically, so they are shown only after the animations of LoginPerformances. Otherwise the
    // player would miss the first banners.
    if (!std::exchange(_hasBanners, true))
        ShowBanners(news->HomeBanners);
}

void HomePresenter::ShowNews(HomeNotifications counts, const std::optional<HomeMissionData>& mission)
{
    _buttonsView->SetBadge(counts);
    _notifyView->SetBadge(counts);
    RunGuarded([&] { _missionView->SetMission(mission); });
}

// Shows all banners except those that link to something that this version of the game does not have.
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
