#include "features/profile/likes/LikeListPopUp.h"

#include "app/home/HomeNews.h"
#include "net/ApiClient.h"
#include "shared/api/IHomeService.h"
#include "shared/helpers/CommonValueType.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"
#include "ui/text/NotFoundMessage.h"

using namespace Shared::Services;

REGISTER_COMPONENT(LikeListView);
REGISTER_COMPONENT(LikeListPopUp, QZVPopupContentBase);

Task<> LikeListPopUp::ShowAsync()
{
    const std::vector tabNames{CommonTextType::UsersSentMeLikes, CommonTextType::UsersISentLikes};
    SetTitle(CommonTextType::LikeList);
    OnHide.Add(Owner::Program(), [] { HomeNews::Refresh(); });
    const auto tabs = _tab->Create(tabNames);
    Task<LikeResponse> loading = ApiClient::Create<IHomeService>().GetAllLikesAsync();
    co_await AddCloseButtonAsync();
    co_await QZVPopupContentBase::ShowAsync();

    const LikeResponse response = co_await std::move(loading);
    const auto hide = [this] { HideAsync().Forget(); };
    _view->Initialize(hide);
    _view->OnSelected().Subscribe(this, [hide](const Like&) { hide(); });
    ToggleExtensions::OnSelectChanged(tabs).Subscribe(this, [this, tabNames, all = response.Likes](int tab) {
        std::vector<Like> likes = all;
        std::erase_if(likes, [wantsReceived = tab == 0](const Like& like) { return like.Received != wantsReceived; });
        _view->SetList(std::move(likes));
        _emptyMessageText->SetMessage(Format(CommonTextType::HasNobody, GetText(tabNames.at(tab))));
    });
    _totalReceivedLikes->SetNumber(response.LikeReceivedCount);
    _likeTakeCount->SetText(
        Format(CommonTextType::ShowingNewest, CommonValueTypeExtensions::GetValue(CommonValueType::LikeEachTakeCount)));
}
