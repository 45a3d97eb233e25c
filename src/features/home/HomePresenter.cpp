#include "features/home/HomePresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/MenuButtonModule.h"
#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/DeepLinkManager.h"
#include "assets/sound/BGMAttribute.h"
#include "features/cards/unlocks/GrowthUnlocks.h"
#include "features/exchange/ExchangeShopListSaveData.h"
#include "features/home/HomeBandView.h"
#include "features/home/navigator/CharacterModule.h"
#include "features/information/InformationListCell.h"
#include "features/information/InformationPopUp.h"
#include "features/information/InformationSaveData.h"
#include "features/music/presents/MusicPresentNotices.h"
#include "features/profile/likes/LikeListPopUp.h"
#include "framework/PerLogin.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/characters/CharacterMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/IHomeService.h"
#include "ui/NumberBadge.h"

#include <deque>

using namespace Shared::Services;
using Shared::Objects::Information;

REGISTER_COMPONENT(HomePresenter, StandardSceneBase);

namespace {

PerLogin<std::deque<std::function<Task<>()>>> openTasks;

// One that is queued twice, or has been read meanwhile, is shown once.
Task<> ShowForcedNoticeAsync(Information notice)
{
    InformationSaveData readMarks = InformationSaveData::Load();
    if (readMarks.IsRead(notice))
        co_return;
    readMarks.MarkAsRead({notice});
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<InformationPopUp>();
    popup->OnHide.Add(Owner::Program(), HomePresenter::RefreshIfShown);
    co_await popup->ShowAsync(notice);
    co_await popup->WaitHideAsync();
}

} // namespace

void HomePresenter::AddOpenTask(std::function<Task<>()> task)
{
    openTasks->push_back(std::move(task));
}

void HomePresenter::RefreshIfShown()
{
    if (const auto home = SceneManager::CurrentScene().As<HomePresenter>())
        home->GetHomeDataAsync().Forget();
}

Task<> HomePresenter::InitializeAsync()
{
    OnPress(this, _likeButton, [this] { return ShowLikesAsync(); });
    // When this fails, the former screen stays, and its links must go on working.
    OnExit restoreLinks([wereEnabled = DeepLinkManager::Enabled()] { DeepLinkManager::SetEnabled(wereEnabled); });
    DeepLinkManager::SetEnabled(false);
    _band->ShowMainDeck().Subscribe(this, [this](const CharacterMaster* member) {
        _characterModule->ShowAsync(member->Id, Live2DUIChatCategory::MenuCommon, Live2DUIPosition::MiddleLeft)
            .Forget();
    });
    co_await GetHomeDataAsync();
    restoreLinks.Never();

    _backButtonModule->Hide();
    _titleHeaderModule->Hide();
    _statusHeaderModule->ShowNameplate();
    _exchangeBadge->SetActive(ExchangeShopListSaveData::Load().AnyUnchecked());
    for (const auto& cell : _noticeCells)
        cell->OnRead.Add(this, RefreshIfShown);

    const auto askToLeave = [this] {
        ConfirmReturnToTitleAsync().Forget();
        return true;
    };
    AndroidBackKey::RegisterCallback(askToLeave, [self = Ref<HomePresenter>(this)] { return !self; });
    SceneManager::ClearBackSceneStack();
}

Task<> HomePresenter::OpenAsync()
{
    BGMAttribute{"bgm_0002"}.Play();
    return StandardSceneBase::OpenAsync();
}

Task<> HomePresenter::FinishOpenAsync()
{
    co_await StandardSceneBase::FinishOpenAsync();
    while (!openTasks->empty()) {
        const auto task = std::move(openTasks->front());
        openTasks->pop_front();
        co_await task();
    }
    DeepLinkManager::SetEnabled(true);
    ShowGrowthUnlocksAsync().Forget();
}

Task<> HomePresenter::ShowLikesAsync()
{
    co_await OpenPopupAsync<LikeListPopUp>();
    // The server counts them as seen now.
    _likeIconBadge->SetUp(0);
}

Task<> HomePresenter::GetHomeDataAsync()
{
    const auto read = InformationSaveData::Load().ReadInformationIds;
    const auto service = ApiClient::Create<IHomeService>();
    HomeDataResponse data = co_await Merged(service.GetHomeDataAsync({read.begin(), read.end()}));

    const auto counts = std::make_shared<HomeNotifications::element_type>(std::move(data.Notifications));
    _likeIconBadge->SetUp(CountOf(counts, HomeNotificationType::Like));
    _informationIconBadge->SetUp(CountOf(counts, HomeNotificationType::Info));
    _missionIconBadge->SetUp(CountOf(counts, HomeNotificationType::Mission));
    _presentIconBadge->SetUp(CountOf(counts, HomeNotificationType::Present));
    _menuButtonModule->SetNotifications(counts);
    _statusHeaderModule->SetNotifications(counts);
    for (auto& notice : ReceiveMusicPresents(data.MusicPresents))
        AddOpenTask(std::move(notice));
    for (const Information& notice : data.ForceShowInformation)
        AddOpenTask([notice] { return ShowForcedNoticeAsync(notice); });

    ShowNotices(co_await service.GetAllInformationAsync());
}

// The first cell is for a notice with a banner; the others take the newest of the rest.
void HomePresenter::ShowNotices(std::vector<Information> notices)
{
    const auto withBanner = std::ranges::find_if(notices, [](const Information& n) { return !n.BannerUrl.empty(); });
    if (withBanner != notices.end())
        std::rotate(notices.begin(), withBanner, withBanner + 1);

    for (std::size_t index = 0; index < _noticeCells.size(); ++index) {
        _noticeCells[index]->GetNode()->SetActive(index < notices.size());
        if (index < notices.size())
            _noticeCells[index]->UpdateData(notices[index]);
    }
}

Task<> HomePresenter::ConfirmReturnToTitleAsync()
{
    if (co_await ConfirmLossAsync("確認", CommonTextType::ReturnToTitleConfirm))
        SceneManager::LoadSceneAsync("Title").Forget();
}
