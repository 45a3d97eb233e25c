#include "features/club/screen/OtherClubView.h"

#include "features/club/guestbook/GuestBookPresenter.h"
#include "features/club/items/ClubItemListPopUp.h"
#include "features/club/visit/ClubVisitPopup.h"
#include "features/music/shop/MusicShopPresenter.h"
#include "features/profile/ProfileView.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/api/IHomeService.h"

using namespace Shared::Services;

REGISTER_COMPONENT(OtherClubView);

namespace {

Task<> ShowItemsAsync(std::string nickname, ClubItemListPopUp::Items items)
{
    const auto popup = co_await ClubItemListPopUp::CreateForAsync(std::move(nickname));
    popup->SetAttention(CommonTextType::ApplyClubItemEffectInLiveDescription, GetText(CommonTextType::OfOwnClub));
    co_await popup->ShowAsync(std::move(items));
}

} // namespace

void OtherClubView::Initialize(const UserClubResponse& data)
{
    const std::int64_t userId = data.Profile->Id;
    ShowLikeState(data.LikeAvailable);
    _profile->SetData(*data.Profile);
    OnPress(this, _likeButton, [this, userId] { return InvokeSendLikeAsync(userId); });
    OnPress(this, _visitButton, [] { return OpenPopupAsync<ClubVisitPopup>(false); });
    OnPress(this, _shopButton, [userId] {
        return SceneManager::LoadSceneAsync<MusicShopPresenter>(
            [userId](auto shop) { return shop->InitializeAsync(userId); });
    });
    OnPress(this, _guestBookButton, [userId] { return GuestBookPresenter::OpenAsync(userId); });
    OnPress(this, _itemListButton,
            [name = data.Profile->Nickname, items = data.Club.Items] { return ShowItemsAsync(name, items); });
}

void OtherClubView::ShowLikeState(LikeAvailable state)
{
    _likeButton->SetActive(state == LikeAvailable::Available);
    _likeDoneImage->SetActive(state == LikeAvailable::IsAlreadyLike);
    _likeLimitImgae->SetActive(state == LikeAvailable::IsCountLimit);
}

Task<> OtherClubView::InvokeSendLikeAsync(std::int64_t userId)
{
    if (co_await UnlessRefused(ApiClient::Create<IHomeService>().SendLikeAsync(userId)))
        ShowLikeState(LikeAvailable::IsAlreadyLike);
}
