#include "features/profile/page/UserProfilePresenter.h"

#include "app/header/MenuButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/DeepLinkManager.h"
#include "app/links/LinkTargets.h"
#include "app/share/SocialConnectorHelper.h"
#include "engine/services/Clipboard.h"
#include "features/club/screen/ClubPresenter.h"
#include "features/music/shop/MusicShopPresenter.h"
#include "features/music/shop/MusicWishListView.h"
#include "features/profile/ProfileHelper.h"
#include "features/profile/ProfileView.h"
#include "features/profile/figures/ClearCountView.h"
#include "features/profile/figures/UserRankDetailPopUp.h"
#include "features/profile/figures/UserRatingPopUp.h"
#include "features/profile/friends/FriendButtonBase.h"
#include "features/profile/honors/HonorPresenter.h"
#include "features/profile/page/ProfileConfigPopup.h"
#include "features/profile/page/ProfileDeckView.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IFriendService.h"
#include "shared/api/IMusicService.h"
#include "shared/helpers/TableFilter.h"
#include "shared/services/HomeRecords.h"
#include "shared/services/RestrictToTables.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/input/InputField.h"

using Shared::Objects::FriendStatus;
using Shared::Objects::UserDetailProfile;
using namespace Shared::Services;

REGISTER_COMPONENT(UserProfilePresenter, StandardSceneBase);

namespace {

bool Hides(const std::vector<ProfileAccessType>& hidden, ProfileAccessType type)
{
    return std::ranges::count(hidden, type) > 0;
}

} // namespace

Task<> UserProfilePresenter::VisitAsync(std::int64_t userId)
{
    return SceneManager::LoadSceneAsync<UserProfilePresenter>(
        [userId](auto screen) { return screen->InitializeAsync(userId); });
}

Task<> UserProfilePresenter::InitializeAsync(std::int64_t userId)
{
    const bool isOwn = userId == 0 || userId == Player::Data->Profile->Id;
    if (isOwn) {
        _detail = std::make_shared<UserDetailProfile>(Player::Data->ToUserDetailProfile());
        _detail->MusicWishlists = co_await ApiClient::Create<IMusicService>().GetMyMusicWishListAsync();
    } else {
        _detail = std::make_shared<UserDetailProfile>(
            co_await ApiClient::Create<IFriendService>().GetUserDetailProfileAsync(userId));
        // Leaves out the other player's cards and club items that are missing from the tables on this device, because
        // an update could not be downloaded.
        TableFilter filter;
        filter.Keep<CardMaster>(_detail->Cards);
        RestrictToTables(_detail->ClubEffectItems, filter);
        if (auto& card = _detail->Profile->ProfileCard; card && !CardMaster::GetOrDefault(card->Id))
            card = nullptr;
    }

    _isShowingMyOwnProfile = isOwn;
    _titleHeaderModule->UpdateData(CommonTextType::Others, CommonTextType::Profile);
    ShowPlayer(isOwn);
    if (isOwn)
        WireEditing();
    else
        WireFriendButtons();
    WireEntrances(isOwn);

    OnPress(this, _prevArrow, [this] { ShowPage(_pageIndex - 1); }, OutgameSE::Select);
    OnPress(this, _nextArrow, [this] { ShowPage(_pageIndex + 1); }, OutgameSE::Select);
    ShowPage(0);
}

void UserProfilePresenter::ShowPlayer(bool isOwn)
{
    const auto& profile = *_detail->Profile;
    for (const Ref<Node>& object : _showInOwnProfileObjects)
        object->SetActive(isOwn);
    for (const Ref<Node>& object : _showInOthersProfileObjects)
        object->SetActive(!isOwn);

    if (const auto card = isOwn ? Player::GetProfileDisplayCard() : profile.ProfileCard)
        ShowTexture(card->LoadTransparentImageAsync(), _characterImage, LoadingLook::Transparent);
    _profileView->SetData(profile);
    _rankText->SetNumber(profile.Level.Value);
    _deckView->Initialize(isOwn, _detail, false, nullptr);
    _deckView->ShowDeck(_detail->MainDeck, Hides(_detail->ProfileDisables, ProfileAccessType::MainUnitPower));
    _wishListView->SetList(_detail->MusicWishlists);
    ShowFigures(_detail->ProfileDisables);
}

void UserProfilePresenter::ShowFigures(const std::vector<ProfileAccessType>& hidden)
{
    using enum ProfileAccessType;
    Shared::Objects::UserProfile profile = *_detail->Profile;
    if (Hides(hidden, PlayerId))
        profile.PlayerId.reset();
    if (Hides(hidden, HighscoreRating))
        profile.HighScoreRating.reset();
    _profileView->ShowFigures(profile);
    _deckView->SetPrivate(Hides(hidden, MainUnitPower));
    _clearCountView->SetData(_detail->ChartClearInfos, hidden);

    // This button opens the list of songs behind the rating. The list would also reveal which charts the player has
    // cleared, so the button is hidden if the rating or one of the clear counts is private.
    _ratingInfoButton->SetActive(!Hides(hidden, HighscoreRating) && !Hides(hidden, ClearMusicCount)
                                 && !Hides(hidden, FullComboMusicCount));
    _idCopyButton->SetInteractable(profile.PlayerId.has_value());
}

void UserProfilePresenter::WireEditing()
{
    _nameInput->Edit([this] { return _detail->Profile->Nickname; }, ProfileHelper::EditNicknameAsync);
    _commentInput->Edit([this] { return _detail->Profile->Comment; }, ProfileHelper::EditCommentAsync);

    OnPress(this, _rankDetailButton, [] { return OpenPopupAsync<UserRankDetailPopUp>(); });
    OnPress(this, _profileOptionButton, [] { return OpenPopupAsync<ProfileConfigPopup>(); });
    OnPress(this, _changeHonorButton, [] { return SceneManager::LoadSceneAsync<HonorPresenter>(); });
    OnPress(this, _shareButton, [this] {
        const auto query = DeepLinkManager::CreateQueryString(DeepLinkManager::DeepLinkTarget::UserProfile, {});
        return SocialConnectorHelper::ShareWithScreenshotAsync(
            CommonTextType::ShareProfile, query, std::nullopt, {},
            [screen = Ref<UserProfilePresenter>(this)](const auto& hidden) {
                if (screen)
                    screen->ShowFigures(hidden);
            });
    });
}

void UserProfilePresenter::WireFriendButtons()
{
    _friendButtonBase->UpdateButton(*_detail->Profile, _detail->FriendStatus);
    _friendButtonBase->OnPressed().Subscribe(this, [this](FriendButtonBase::Press press) {
        BefriendAsync(press.Status,
                      FriendButtonExecutor::ExecuteButtonAsync(press.UserId, press.Name, press.Type, press.Status))
            .Forget();
    });
}

Task<> UserProfilePresenter::BefriendAsync(FriendStatus before, Task<FriendStatus> action)
{
    const FriendStatus status = co_await std::move(action);
    _friendButtonBase->UpdateButton(*_detail->Profile, status);
    if (before == FriendStatus::Pending && status != FriendStatus::Pending)
        MenuButtonModule::CountDown(HomeNotificationType::FriendRequest);
}

void UserProfilePresenter::WireEntrances(bool isOwn)
{
    const std::int64_t userId = _detail->Profile->Id;
    OnPress(this, _ratingInfoButton, [this] { return OpenPopupAsync<UserRatingPopUp>(*_detail); });
    OnPress(this, _idCopyButton, [this] {
        Clipboard::Get().SetText(_detail->Profile->PlayerId.value());
        return Popup().ShowOkPopupAsync(CommonTextType::Copied);
    });

    _musicShopButtonText->SetText(GetText(isOwn ? CommonTextType::ToMusicShop : CommonTextType::MusicPresent));
    OnPress(this, _musicShopButton, [userId] {
        return SceneManager::LoadSceneAsync<MusicShopPresenter>(
            [userId](auto shop) { return shop->InitializeAsync(userId); });
    });
    OnPress(this, _clubButton, [userId] { return ClubPresenter::VisitAsync(userId); });
}

void UserProfilePresenter::ShowPage(int index)
{
    _pageIndex = index;
    _prevArrow->SetInteractable(index > 0);
    _nextArrow->SetInteractable(index < _pages.Count() - 1);
    for (int page = 0; page < _pages.Count(); ++page)
        _pages[page]->SetActive(page == index);
}

namespace {

Task<> ShowOwnProfileAsync(Ref<UserProfilePresenter> screen)
{
    return screen->InitializeAsync(0);
}

const SceneLink userProfileLink(UserProfilePresenter::SceneName, [](const LinkItems&) {
    return SceneLink::With<UserProfilePresenter>(ShowOwnProfileAsync);
});

class UserProfileDebugStarter : public DebugStarterBase<UserProfilePresenter> {
    Task<> InitializeAsync(Ref<UserProfilePresenter> screen) override { return ShowOwnProfileAsync(screen); }
};

} // namespace

REGISTER_COMPONENT(UserProfileDebugStarter);
