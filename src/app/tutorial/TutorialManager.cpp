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
    // The name popup cannot be closed, and would cover any other popup. So this function first waits until the player
    // has answered all open questions, such as whether to repeat a failed call. If an answer has led to another screen,
    // such as the title, the name popup is not needed.
    const int changeCount = SceneManager::ChangeCount();
    co_await PopupUnblocker::UntilInputIsFree(Owner::Program());
    if (SceneManager::ChangeCount() != changeCount)
        co_await CancelHere();
    const Ref<NameInputPopup> popup = co_await CreateAsync<NameInputPopup>();
    co_await popup->ShowAsync();
    // Entering a name ends the phase `Start`. If this phase has not ended, the popup was closed because the game has
    // returned to the title screen.
    if (Phase() == TutorialPhase::Start)
        co_await CancelHere();
}

// Returns the songs that the tutorial lends to the player. If none of them is available at the moment, returns the
// player's own songs, because the tutorial needs at least one song.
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

// Plays the story. If this fails, the player has already seen an error message, and the tutorial continues without the
// story.
Task<> PlayOrGoOnAsync(Episode episode)
{
    co_await Outcome(AdvPlayer::PlayImmediatelyAsync(std::move(episode)));
}

// Whether the player is on the title screen. After an error, players can choose to return there. The tutorial must then
// not open another screen.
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
    // The current phase may have no story for this screen, because players can open a screen in another phase than
    // intended. A story can exist without a row in the table, so its script is also looked up on the server.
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

    // If the game returns to the title while this popup is open, AwaitClosingAsync() ends as cancelled, and so does
    // this coroutine. The phase of the tutorial then stays as it is.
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
    // After UpdatePhase(), IsTutorial() is false, so shared links could interrupt the player. They are disabled here,
    // and the home screen enables them again.
    DeepLinkManager::SetEnabled(false);
    UpdatePhase(TutorialPhase::FinishBeginning);
    co_await PlayAdvAsync(TutorialAdvSubId::Default, true);
    // If the player has returned to the title, the rest of this function is skipped. After the next login, the function
    // is called again.
    if (co_await IsBackOnTitleAsync())
        co_return;
    co_await TipsPopUp::ShowAsync(CommonTextType::Help, "ondemand/tips/FinishBeginningTutorial_{0:00}.jpg", true);
    SendTutorialAction(TutorialActionType::ReadStoryAfterGacha);

    co_await TutorialDownload::StopAsync();
    RevisionManager::Instance()->UpdateFilter({});
    EventTracker::SendEvent("T1_DOWNLOAD");
    MapModel::DeleteInstance();
    // The reply to this call starts the download of all remaining files. If the call fails, the reply to the next call
    // to the server starts the download.
    co_await Outcome(ApiClient::Create<ISystemService>().PingAsync());
    if (!co_await IsBackOnTitleAsync())
        co_await GoHomeAsync();
}
