#include "features/profile/friends/FriendListManager.h"

#include "engine/widgets/Toggle.h"
#include "features/profile/friends/FriendIdSearchPopup.h"
#include "features/profile/friends/FriendListSortPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/characters/ExpMasters.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IFriendService.h"
#include "ui/sorting/ConnectSortButtons.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"
#include "ui/text/NotFoundMessage.h"

REGISTER_COMPONENT(FriendListManager);

namespace {

// The limit that the lists of sent and of received friend requests show. It is fixed here, because the tables may lack
// the row for CommonValueType::FriendRequestMaxCount.
constexpr int MostRequests = 50;

} // namespace

Task<> FriendListManager::InitializeAsync(FriendListContext context,
                                          std::shared_ptr<FriendListOpenContext> sceneContext)
{
    Initialize(context);
    _model = std::make_shared<FriendListModel>(
        co_await ApiClient::Create<Shared::Services::IFriendService>().GetFriendListAsync(context.TargetMusicId));
    _model->OnUpdateSetting().Subscribe(this, [this](const SortFilterSetting& setting) { Show(setting); });
    if (sceneContext) {
        _firstPosition = sceneContext->ScrollPosition;
        Watch(this, [this] { return GetContentPosition(); }).Subscribe(this, [sceneContext](float position) {
            sceneContext->ScrollPosition = position;
        });
    }
    CreateTabs(sceneContext);

    ConnectSortButtons<FriendListSortPopup>(this, _sortFilterButtonView, [this] { return _model; });
    OnPress(this, _idSearchButton, [this] { return OpenPopupAsync<FriendIdSearchPopup>(_context.OnSelectedAsync); });
}

void FriendListManager::CreateTabs(std::shared_ptr<FriendListOpenContext> sceneContext)
{
    const auto tabs = _tab->Create<FriendFilterType>();
    if (sceneContext)
        ToggleExtensions::ResetToggles(tabs, std::to_underlying(sceneContext->FilterType));
    _scrollPositions.emplace(tabs, [this] { return GetContentPosition(); });

    ToggleExtensions::OnSelectChanged(tabs).Subscribe(this, [this, sceneContext](int tab) {
        constexpr std::array WhoIsListed{CommonTextType::Friend, CommonTextType::UsersBeingRequested,
                                         CommonTextType::UsersPendingApproval};
        if (sceneContext)
            sceneContext->FilterType = FriendFilterType{tab};
        _model->SelectFilterItem(tab);
        _emptyMessageText->SetMessage(Format(CommonTextType::HasNobody, GetText(WhoIsListed.at(tab))));
    });
}

void FriendListManager::Show(const SortFilterSetting& setting)
{
    // Keeps the scroll position when the tab has not changed. Otherwise the list would jump to its top whenever the
    // player answers a request.
    const int tab = *setting.FilterValues().front().begin();
    const int formerTab = std::exchange(_shownTab, tab);
    const float position = formerTab == tab  ? GetContentPosition()
                           : formerTab == -1 ? _firstPosition
                                             : _scrollPositions->GetScrollPosition(tab);
    SetList(_model->CurrentFilteredData(), position);
    for (const Ref<FriendListCell>& cell : _listItemViewList)
        cell->OnPressed().Subscribe(this, [this](FriendButtonBase::Press press) { ExecuteAsync(press).Forget(); });

    _sortFilterButtonView->SetButtonTexts(FriendSortType{setting.SortType()}, setting.SortDirection(),
                                          _model->IsFilterEnable());
    const int limit = FriendFilterType{tab} == FriendFilterType::Friend
                          ? UserExpMaster::Get(Player::Data->Profile->Level.Value)->MaxFriendCount
                          : MostRequests;
    _friendCountText->SetText(fmt::format("{}/{}", _dataList.size(), limit));
}

Task<> FriendListManager::ExecuteAsync(FriendButtonBase::Press press)
{
    using Shared::Objects::FriendStatus;
    const FriendStatus status =
        co_await FriendButtonExecutor::ExecuteButtonAsync(press.UserId, press.Name, press.Type, press.Status);
    _model->UpdateStatus(press.UserId, status);
    if (press.Status == FriendStatus::Pending && status != FriendStatus::Pending && _context.OnHandledFriendRequest)
        _context.OnHandledFriendRequest();
}
