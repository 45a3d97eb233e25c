#include "features/music/shop/MusicShopPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "assets/sound/SoundExtensions.h"
#include "features/music/detail/MusicDetailPopup.h"
#include "features/music/shop/MusicShopListView.h"
#include "features/music/shop/MusicShopModel.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/music/MusicMaster.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/api/IMusicService.h"

using namespace Shared::Services;

REGISTER_COMPONENT(MusicShopPresenter, StandardSceneBase);

Task<> MusicShopPresenter::InitializeAsync(std::int64_t userId)
{
    _userId = userId;
    const MusicOwnedResponse owned = co_await ApiClient::Create<IMusicService>().GetMusicOwnedInfoAsync(userId);
    _titleHeaderModule->UpdateData(CommonTextType::Shop, CommonTextType::MusicShop);
    _model = std::make_shared<MusicShopModel>(owned, userId == Player::Data->Profile->Id);

    _listView->Show(_model);
    _listView->OnPreview().Subscribe(this, [this](const MusicMaster* music) { PreviewAsync(music).Forget(); });
    _listView->OnPreviewStop().Subscribe(this, [this] {
        _preview.BackToMenuMusic();
        MarkPreview(0);
    });
    _listView->OnToggleWishlist().Subscribe(this,
                                            [this](const MusicMaster* music) { ToggleWishAsync(music).Forget(); });
    SoundExtensions::AddSE(_listView->OnSelected()).Subscribe(this, [this](const MusicMaster* music) {
        OpenSongAsync(music).Forget();
    });
}

Task<> MusicShopPresenter::FinishOpenAsync()
{
    if (TutorialManager::IsTutorial()) {
        // Which story is played depends on the tutorial's phase, so it has to begin before the phase changes.
        const Task<> story = TutorialManager::PlayAdvAsync(TutorialAdvSubId::FinishSetlistMusicShop);
        // If this call fails, the tutorial goes on, but the club will send the player to the music shop a second time.
        co_await Outcome(TutorialManager::UpdateServerPhaseAsync(Shared::Objects::TutorialPhase::FinishMusicShop));
        co_await story;
        _backButtonModule->SetInteractable(true);
        TutorialNavigator::Show(_backButtonModule->GetButton());
    }
    co_await StandardSceneBase::FinishOpenAsync();
}

Task<> MusicShopPresenter::CloseAsync()
{
    _preview.End();
    return StandardSceneBase::CloseAsync();
}

Task<> MusicShopPresenter::PreviewAsync(const MusicMaster* music)
{
    co_await _preview.PlayAsync(music);
    MarkPreview(music->Id);
}

void MusicShopPresenter::MarkPreview(int musicId)
{
    _model->PreviewId = musicId;
    _listView->UpdateViews();
}

Task<> MusicShopPresenter::ToggleWishAsync(const MusicMaster* music)
{
    const bool wishes = !_model->Wishlists.contains(music->Id);
    std::vector<Refusal> refusals{{ApiStatusCode::LimitExceed, CommonTextType::WishlistLimitReached}};
    if (!co_await UnlessRefused(ApiClient::Create<IMusicService>().SetMusicWishlistAsync(music->Id, wishes), refusals))
        co_return;
    if (wishes)
        _model->Wishlists.insert(music->Id);
    else
        _model->Wishlists.erase(music->Id);
    _listView->UpdateViews();
}

Task<> MusicShopPresenter::OpenSongAsync(const MusicMaster* music)
{
    // An update may have withdrawn the song while the list is open.
    if (!music->IsValidTerm() || !MusicMaster::GetOrDefault(music->Id))
        return Popup().ShowOkPopupAsync(CommonTextType::PlayTermEnded);

    PreviewAsync(music).Forget();
    const auto listAnew = [list = Ref<MusicShopListView>(_listView)] {
        if (list)
            list->UpdateView(list->GetContentPosition());
    };
    const auto markOwned = [model = _model, music, listAnew] {
        model->MusicIds.insert(music->Id);
        model->Wishlists.erase(music->Id);
        listAnew();
    };
    return OpenPopupAsync<MusicDetailPopup>(music, MusicDetailOffers{markOwned, _userId, listAnew});
}

namespace {

Task<> ShowOwnShopAsync(Ref<MusicShopPresenter> screen)
{
    return screen->InitializeAsync(Player::Data->Profile->Id);
}

const SceneLink musicShopLink("MusicShop",
                              [](const LinkItems&) { return SceneLink::With<MusicShopPresenter>(ShowOwnShopAsync); });

class MusicShopDebugStarter : public DebugStarterBase<MusicShopPresenter> {
    Task<> InitializeAsync(Ref<MusicShopPresenter> screen) override { return ShowOwnShopAsync(screen); }
};

} // namespace

REGISTER_COMPONENT(MusicShopDebugStarter);
