#include "app/tutorial/TutorialManager.h"

#include "app/links/DeepLinkManager.h"
#include "app/links/GoHome.h"
#include "app/tutorial/NameInputPopup.h"
#include "app/tutorial/TutorialDownload.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundPlayer.h"
#include "features/club/screen/ClubPresenter.h"
#include "features/map/MapModel.h"
#include "features/music/prepare/SingleMusicSelectPresenter.h"
#include "features/music/select/OfferedCharts.h"
#include "features/options/AssistOption.h"
#include "features/options/AssistOptionPopup.h"
#include "features/story/AdvPlayer.h"
#include "framework/analytics/EventTracker.h"
#include "framework/appbase/TipsPopUp.h"
#include "framework/input/PopupUnblocker.h"
#include "framework/scene/SceneManager.h"
#include "master/music/ChartMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/ISystemService.h"
#include "shared/api/IUserService.h"

using namespace Shared::Objects;
using namespace Shared::Services;
using Orvel::Popup::PopupCreator::CreateAsync;
using TutorialActionId::SendTutorialAction;

namespace {

constexpr int EpisodesPerPhase = 10'000;

TutorialPhase Phase()
{
    return Player::Data->TutorialPhase;
}

Task<> AskForNameAsync()
{
    // Waits until the player has answered all open questions, such as whether to try a failed call again. The name
    // popup cannot be closed, and would cover such a question; but its own call has to wait for that answer, so the
    // player could never go on. An answer may also have led back to the title.
    const int changeCount = SceneManager::ChangeCount();
    co_await PopupUnblocker::UntilInputIsFree(Owner::Program());
    if (SceneManager::ChangeCount() != changeCount)
        co_await CancelHere();
    const Ref<NameInputPopup> popup = co_await CreateAsync<NameInputPopup>();
    co_await popup->ShowAsync();
    // If there is still no name, the player has returned to the title, which has closed the popup.
    if (Phase() == TutorialPhase::Start)
        co_await CancelHere();
}

// Returns the songs that the tutorial lends to the player. If none of them is available now, it returns the player's
// own songs, because the tutorial cannot go on without a song.
std::vector<int> TutorialMusicIds()
{
    auto rows = TutorialMusicMaster::Where([](const TutorialMusicMaster* row) {
        const MusicMaster* music = MusicMaster::GetOrDefault(row->Id);
        return row->IsValidTerm() && music && music->IsValidTerm();
    });
    std::stable_sort(rows.begin(), rows.end(), [](auto* left, auto* right) { return left->Order < right->Order; });
    std::vector<int> ids;
    for (const TutorialMusicMaster* row : rows)
        ids.push_back(row->Id);
    if (ids.empty())
        for (const ChartItem& chart : OfferedCharts({.ShowLesson = false}))
            if (Player::IsOwnedMusic(chart->Master->Music()))
                ids.push_back(chart->Master->MusicPrimaryKey);
    return ids;
}

Task<> LeadToFirstLiveAsync()
{
    SoundPlayer::BGM().Stop();
    co_await TutorialManager::PlayAdvAsync();
    SendTutorialAction(TutorialActionType::ReadFirstStory);
    co_await SceneManager::LoadSceneAsync<SingleMusicSelectPresenter>(
        [ids = TutorialMusicIds()](Ref<SingleMusicSelectPresenter> screen) {
            return screen->InitializeAsync(ids, ChartDifficulty::Easy);
        });
}

// If the story cannot be played, the player has already been told why. The tutorial then goes on without it.
Task<> PlayOrGoOnAsync(Episode episode)
{
    co_await Outcome(AdvPlayer::PlayImmediatelyAsync(std::move(episode)));
}

// Whether the player is on the title screen. When something fails, the player may choose to return there, and must not
// be led away again.
Task<bool> IsBackOnTitleAsync()
{
    co_await SceneManager::EndOfLoading(Owner::Program());
    co_return SceneManager::CurrentSceneName() == "Title";
}

} // namespace

bool TutorialManager::IsTutorial()
{
    return Player::Data && Phase() != TutorialPhase::None && Phase() != TutorialPhase::FinishBeginning;
}

bool TutorialManager::IsMainTutorial()
{
    return Player::Data && !TutorialPhaseExtensions::IsMainTutorialEnded(Phase());
}

bool TutorialManager::LeadsThrough(const std::string& sceneName)
{
    using enum TutorialPhase;
    using Scenes = std::set<std::string>;
    static const Scenes club{"Club", "ClubCustomize", "DJBoothMedleyEdit", "MusicShop"};
    static const Scenes draw{"MissionTop", "TutorialMission", "GachaTop", "GachaResult"};
    static const std::map<TutorialPhase, Scenes> ways{
        {FinishNameInput, {"SingleMusicSelect", "LiveDeckSelect"}},
        {FinishAssistOption, {"CardTop", "CardList", "CardUpgrade"}},
        {FinishCardUpgrade, {"MissionTop", "TutorialMission", "StoryTop", "StorySelect", "ChapterSelect"}},
        {FinishUnitStory, draw},
        {FinishGacha, draw},
        {StartClub, club},
        {FinishCustomize, club},
        {FinishSetlist, club},
        {FinishMusicShop, club},
    };
    const auto way = ways.find(Phase());
    return way != ways.end() && way->second.contains(sceneName);
}

void TutorialManager::UpdatePhase(TutorialPhase newPhase)
{
    Player::Data->TutorialPhase = TutorialPhaseExtensions::Update(Phase(), newPhase);
    if (newPhase == TutorialPhase::FinishMusicShop)
        EventTracker::SendEvent("T3_TUTORIAL_COMPLETE");
    else if (newPhase == TutorialPhase::FinishNameInput)
        EventTracker::SendEvent("T2_REGISTER");
}

Task<> TutorialManager::UpdateServerPhaseAsync(TutorialPhase newPhase)
{
    UpdatePhase(co_await ApiClient::Create<IUserService>().ProcessTutorialPhaseAsync(newPhase));
}

Task<> TutorialManager::PlayAdvAsync(TutorialAdvSubId subId, bool forcePlay)
{
    if (!IsTutorial() && !forcePlay)
        return {};
    const int id = std::to_underlying(Phase()) * EpisodesPerPhase + std::to_underlying(subId);
    const Episode episode{EpisodeCategory::Tutorial, id, EpisodeStatus::ReadCompleted};
    // A player who does not follow the tutorial opens screens in phases that have no story for them. A story may exist
    // although the table does not list it, so the server's list of files counts too.
    if (!episode.Master() && !RevisionManager::Instance()->ServerItems().contains(AdvPlayer::ScriptPath(episode)))
        return {};
    return PlayOrGoOnAsync(episode);
}

Task<> TutorialManager::StartGameAsync()
{
    if (IsMainTutorial())
        co_await TutorialDownload::OfferAsync();
    if (Phase() == TutorialPhase::Start)
        co_await AskForNameAsync();

    using enum TutorialPhase;
    switch (Phase()) {
    case FinishNameInput:
        co_return co_await LeadToFirstLiveAsync();
    case FinishLive:
        co_await OnFinishLiveAsync();
        co_return co_await GoHomeAsync();
    case FinishUnitStory:
    case FinishGacha:
        co_return co_await SceneManager::LoadSceneAsync("TutorialMission");
    case StartClub:
    case FinishCustomize:
    case FinishSetlist:
    case FinishMusicShop:
        co_return co_await ClubPresenter::VisitAsync(0);
    default:
        co_return co_await GoHomeAsync();
    }
}

Task<> TutorialManager::OnFinishLiveAsync()
{
    co_await PlayAdvAsync();
    SendTutorialAction(TutorialActionType::ReadStoryAssistConfig);

    // If the player returns to the title, the popup closes without a choice, and this coroutine is cancelled here.
    const auto popup = co_await CreateAsync<AssistOptionPopup>();
    co_await popup->AwaitClosingAsync(popup->ShowAsync());

    SendTutorialAction(TutorialActionType::SelectAssistMode, AssistOption::Current().StatusCode());
    co_await UpdateServerPhaseAsync(TutorialPhase::FinishAssistOption);
}

Task<> TutorialManager::OnLoadClubTutorialScene()
{
    if (Phase() != TutorialPhase::FinishBeginning)
        co_return;
    ClubPresenter::VisitAsync(0).Forget();
    co_await CancelHere();
}

Task<> TutorialManager::FinishBeginningAsync()
{
    // From here on, IsTutorial() is false, but shared links must not interrupt the player yet. The home screen opens at
    // the end, and turns them on again.
    DeepLinkManager::SetEnabled(false);
    UpdatePhase(TutorialPhase::FinishBeginning);
    co_await PlayAdvAsync(TutorialAdvSubId::Default, true);
    // If the player has returned to the title, nothing below has been shown or reported yet. The next login then begins
    // here again.
    if (co_await IsBackOnTitleAsync())
        co_return;
    co_await TipsPopUp::ShowAsync(CommonTextType::Help, "ondemand/tips/FinishBeginningTutorial_{0:00}.jpg", true);
    SendTutorialAction(TutorialActionType::ReadStoryAfterGacha);

    co_await TutorialDownload::StopAsync();
    RevisionManager::Instance()->UpdateFilter({});
    EventTracker::SendEvent("T1_DOWNLOAD");
    MapModel::DeleteInstance();
    // The reply to this call starts the download of all remaining files. If the call fails, the reply to the next call
    // does so.
    co_await Outcome(ApiClient::Create<ISystemService>().PingAsync());
    if (!co_await IsBackOnTitleAsync())
        co_await GoHomeAsync();
}
