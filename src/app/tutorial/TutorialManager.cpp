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
#include "framework/input/RoomToAnswer.h"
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
    // The popup cannot be closed, and would wait for ever for the call that a question under it is about. That may also
    // have led back to the title.
    const int journeys = SceneManager::Journeys();
    co_await RoomToAnswer::EndOfQuestions(Owner::Program());
    if (SceneManager::Journeys() != journeys)
        co_await CancelHere();
    const Ref<NameInputPopup> popup = co_await CreateAsync<NameInputPopup>();
    co_await popup->ShowAsync();
    // Only a return to the title takes the popup away without a name.
    if (Phase() == TutorialPhase::Start)
        co_await CancelHere();
}

// Those that it lends, or while none of them is out those that the player has, for there is no way on without one.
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

// A story that cannot be played has been explained by then, and must not hold up the tutorial.
Task<> PlayOrGoOnAsync(Episode episode)
{
    co_await Outcome(AdvPlayer::PlayImmediatelyAsync(std::move(episode)));
}

// Whoever has chosen the title because something failed on the way stays there.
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
    // Who goes another way than the tutorial points opens screens in phases that have no story for them. The tables
    // need not list those that there are.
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

    // Ends here when a return to the title takes the popup away, for then nothing has been chosen.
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
    // This is no tutorial any more, but no link may interrupt it either. Home, where it ends, lets them in again.
    DeepLinkManager::SetEnabled(false);
    UpdatePhase(TutorialPhase::FinishBeginning);
    co_await PlayAdvAsync(TutorialAdvSubId::Default, true);
    // Nothing of what follows has been seen or reported then, so the next login begins here again.
    if (co_await IsBackOnTitleAsync())
        co_return;
    co_await TipsPopUp::ShowAsync(CommonTextType::Help, "ondemand/tips/FinishBeginningTutorial_{0:00}.jpg", true);
    SendTutorialAction(TutorialActionType::ReadStoryAfterGacha);

    co_await TutorialDownload::StopAsync();
    RevisionManager::Instance()->UpdateFilter({});
    EventTracker::SendEvent("T1_DOWNLOAD");
    MapModel::DeleteInstance();
    // Its reply sets off the download of all that is left. If it fails, that of the next call does.
    co_await Outcome(ApiClient::Create<ISystemService>().PingAsync());
    if (!co_await IsBackOnTitleAsync())
        co_await GoHomeAsync();
}
