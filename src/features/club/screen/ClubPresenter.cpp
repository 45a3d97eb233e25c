#include "features/club/screen/ClubPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/MenuButtonModule.h"
#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/world/Camera.h"
#include "features/club/customize/ClubDecks.h"
#include "features/club/screen/MyClubView.h"
#include "features/club/screen/OtherClubView.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/medley/booth/MedleyEditView.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/StringExtensions.h"
#include "shared/helpers/TableFilter.h"
#include "shared/services/RestrictToTables.h"

using Shared::Objects::TutorialPhase;
using namespace Shared::Services;

REGISTER_COMPONENT(ClubPresenter, TransitionFadeModuleBase).Mark(BGMAttribute());

std::int64_t ClubPresenter::ClubOpenContext::OwnerId() const
{
    return _ownerId < 1 ? Player::Data->Profile->Id : _ownerId;
}

Task<> ClubPresenter::VisitAsync(std::int64_t ownerId)
{
    return SceneManager::LoadSceneAsync<ClubPresenter>(
        [context = std::make_shared<ClubOpenContext>(ownerId)](auto club) { return club->InitializeAsync(context); });
}

Task<UserClubResponse> ClubPresenter::FetchAsync(std::int64_t ownerId)
{
    UserClubResponse club = co_await ApiClient::Create<IDJBoothService>().GetUserClubAsync(ownerId);
    TableFilter filter;
    RestrictToTables(club.Club.Items, filter);
    co_return club;
}

Task<> ClubPresenter::InitializeAsync(Context context)
{
    _isOwn = context->OwnerId() == Player::Data->Profile->Id;
    co_await Player::UpdateLivePassExpireAtAsync();
    const UserClubResponse club = co_await FetchAsync(context->OwnerId());
    ShowTitle(club);

    _stage = co_await ClubBackgroundModule::GetInstanceAsync();
    // The previous screen may show another club on the same stage. A wipe covers the screen while the items on the
    // stage change.
    const std::string former = SceneManager::CurrentSceneName();
    if (!_isOwn && (former == SceneName || former == "Home"))
        co_await TransitAsync(true);
    co_await DressStageAsync(club);

    _medleyEditView->Initialize(context, std::make_shared<DJBoothModel>(club));
    OnPress(this, _hideUIButton, [this] { return _stage->CheckClubAsync(); });
    OnPress(this, _liveViewButton, [this] { return _stage->CheckClubAsync(_clubCamera->GetTransform()); });
    _toggleFormationButton->SetActive(_isOwn);
    _myClubView->SetActive(_isOwn);
    _otherClubView->SetActive(!_isOwn);
    if (_isOwn)
        co_await SetUpOwnClubAsync(club, context);
    else
        SetUpOtherClub(club);
}

void ClubPresenter::ShowTitle(const UserClubResponse& club)
{
    if (_isOwn)
        _titleHeaderModule->UpdateData(CommonTextType::Club, CommonTextType::Select);
    else
        _titleHeaderModule->UpdateData(
            CommonTextType::ClubVisit,
            Format(CommonTextType::ClubOf, Orvel::Extensions::UnableRichText(club.Profile->Nickname)));
}

Task<> ClubPresenter::SetUpOwnClubAsync(UserClubResponse club, Context context)
{
    _myClubView->Initialize(_stage, club.HasNewScoreLog, context);
    OnPress(this, _toggleFormationButton, [] { return ClubDecks::ToggleFormationAsync(); });
    if (Player::Data->TutorialPhase == TutorialPhase::FinishBeginning)
        co_await TutorialManager::UpdateServerPhaseAsync(TutorialPhase::StartClub);
}

void ClubPresenter::SetUpOtherClub(const UserClubResponse& club)
{
    _otherClubView->Initialize(club);
    SoundExtensions::AddSE(_backButtonModule->OnClickInScene(), OutgameSE::PrevButton).Add(this, [this] {
        LeaveBehindCoverAsync().Forget();
    });
}

// Shows the club on the stage. In the player's own club, only items that are always animated play their effect. In
// another player's club, all items do.
Task<> ClubPresenter::DressStageAsync(UserClubResponse club)
{
    std::vector<int> clothes;
    for (const int cardId : club.MainDeck.MainCardIds()) {
        if (const CardMaster* card = CardMaster::GetOrDefault(cardId))
            clothes.push_back(card->GetClothCardId(_isOwn));
    }
    co_await _stage->SetAsync(std::move(clothes), club.Club, ClubCharacter::SDPose::Normal, true);
    _stage->ToggleEffectAll(
        [isOwn = _isOwn](const ClubItemObject& object) { return !isOwn || *object.IsAlwaysAnimate; });
}

Task<> ClubPresenter::LeaveBehindCoverAsync()
{
    auto block = InputBlockController::BlockWithUsing();
    co_await TransitAsync(true);
    BackButtonModule::CheckAndBack();
    block.Dispose();
    // Going back destroys this screen, and this task with it. If the task continues, going back has failed, so the
    // screen is uncovered again.
    co_await SceneManager::EndOfLoading(this);
    co_await TransitAsync(false);
}

Task<> ClubPresenter::FinishOpenAsync()
{
    if (TutorialManager::IsTutorial()) {
        co_await TutorialManager::PlayAdvAsync();
        _myClubView->ShowTutorialNavigator();
        _medleyEditView->ShowTutorialNavigator();
    }
    co_await TransitionFadeModuleBase::FinishOpenAsync();
    if (Player::Data->TutorialPhase == TutorialPhase::FinishMusicShop)
        co_await EndTutorialAsync();
}

// Ends the tutorial and unlocks everything, even if the call to the server fails. In that case, the tutorial leads the
// player here once more after the next login.
Task<> ClubPresenter::EndTutorialAsync()
{
    const auto told = co_await Outcome(TutorialManager::UpdateServerPhaseAsync(TutorialPhase::None));
    TutorialManager::UpdatePhase(TutorialPhase::None);
    co_await _statusHeaderModule->OnChangeSceneAsync();
    co_await _menuButtonModule->OnChangeSceneAsync();
    co_await _backButtonModule->OnChangeSceneAsync();
    told.Rethrow();
}

namespace {

const SceneLink clubLink(ClubPresenter::SceneName, [](const LinkItems&) {
    return SceneLink::With<ClubPresenter>([context = std::make_shared<ClubPresenter::ClubOpenContext>(0)](auto club) {
        return club->InitializeAsync(context);
    });
});

class ClubDebugStarter : public DebugStarterBase<ClubPresenter> {
    Task<> InitializeAsync(Ref<ClubPresenter> club) override { return club->InitializeAsync(_context); }

    ClubPresenter::Context _context = std::make_shared<ClubPresenter::ClubOpenContext>(0);
};

} // namespace

REGISTER_COMPONENT(ClubDebugStarter);
