#include "features/story/EpisodePlay.h"

#include "app/links/GoHome.h"
#include "app/share/ScreenShotUtility.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/downloads/RequestException.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/app/Screen.h"
#include "engine/assets/UnusedAssets.h"
#include "engine/graphics/TextureImage.h"
#include "features/items/ConvertedRewardsPopup.h"
#include "features/map/MapModel.h"
#include "features/story/player/ADVStarterQZV.h"
#include "framework/adv/ADVInstanceManager.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVUserConfigSaveData.h"
#include "framework/appbase/Popup.h"
#include "framework/input/WithInput.h"
#include "framework/scene/SceneManager.h"
#include "master/episodes/EpisodeMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "net/UnlessRefused.h"
#include "net/filters/StatusPopups.h"
#include "shared/api/IEpisodeService.h"
#include "ui/items/RewardListPopup.h"

using namespace Orvel::ADV;
using namespace Shared::Services;
using Shared::Objects::Episode;

namespace EpisodePlay {
namespace {

constexpr int MusicFadeMilliseconds = 500;

Task<EpisodeResponse> CompleteReadingEpisodesAsync(Episode episode)
{
    const auto merge = [](EpisodeResponse& reply) {
        if (reply.Episode)
            Player::UpdateEpisodes({*reply.Episode});
        Player::UpdateInventory(reply.Inventory);
        if (reply.ModifiedUserLevel)
            Player::UpdateUserLevel(*reply.ModifiedUserLevel);
        if (reply.Voltage)
            Player::UpdateVoltage(*reply.Voltage);
        for (const auto& [unit, level] : reply.Units)
            Player::UpdateUnitLevel(unit, level);
    };
    return Merged(ApiClient::Create<IEpisodeService>().ReadEpisodeAsync(
                      episode.Category, episode.Id, ADVStarterQZV::IsSkipped, ADVStarterQZV::ReadPages),
                  merge);
}

// Asks a player who has skipped a chapter whether to go on with the next one. Without the question, a player who wants
// to stop would have to skip the next chapter too, which would then count as read.
Task<bool> AskToReadOnAsync(Episode next)
{
    // When the previous episode was reported to the server, the reply may have brought an update that removes the next
    // one from the tables.
    if (!next.Master())
        return DoneTask(false);
    const std::string question = fmt::format("下一話是「{}」。\n要繼續閱讀嗎？", next.Master()->Title);
    return Popup(CommonTextType::ReadEpisode).ShowOkCancelPopupAsync(question, "結束", "繼續");
}

// Reports the episode as read while the story's last picture is still on the screen. Then shows a copy of this picture
// in `keeper`, which stays until the next episode covers it or the player has seen the rewards.
Task<> FinishEpisodeAsync(Episode episode, Completion<EpisodeResponse> read, Ref<TextureImage> keeper)
{
    if (episode.Category == EpisodeCategory::Unit)
        TutorialManager::UpdatePhase(Shared::Objects::TutorialPhase::FinishUnitStory);
    EpisodeResponse reply;
    if (episode.Master()) {
        auto reported = co_await Outcome(CompleteReadingEpisodesAsync(episode));
        if (!reported) {
            ADVStarterQZV::OnFinishTask = nullptr;
            co_return read.Fail(reported.Error());
        }
        reply = std::move(*reported);
    }
    if (keeper) {
        keeper->SetTexture(co_await ScreenShotUtility::CaptureAsTextureAsync());
        keeper->SetActive(true);
    }
    read.Complete(std::move(reply));
}

struct ReadEpisode {
    EpisodeResponse reply;
    Task<> play; // ends when the story has been removed from the screen
};

Task<ReadEpisode> PlayEpisodeAsync(Episode episode, bool withoutVoice, FollowUp followUp, Ref<TextureImage> keeper)
{
    if (episode.Category == EpisodeCategory::Unit || episode.Category == EpisodeCategory::Event)
        MapModel::DeleteInstance();
    UnloadUnusedAssets();
    ADVStarterQZV::IsSkipped = false;
    ADVStarterQZV::ReadPages = 0;
    ADVStarterQZV::OnFinishTask = std::move(followUp);
    OnExit dropFollowUp([] { ADVStarterQZV::OnFinishTask = nullptr; });

    const Completion<EpisodeResponse> read;
    const auto onFinish = [episode, read, keeper](ADVEnding ending) {
        return ending == ADVEnding::Regular ? FinishEpisodeAsync(episode, read, keeper) : Task<>();
    };
    const Task<> play = ADVInstanceManager::Instance().PlayAdvAsync(
        episode.ScenarioResourceName(), {.OnFinish = onFinish, .WithoutVoice = withoutVoice});
    // When the story fails or is abandoned, `read` never completes. So this also stops waiting when `play` ends.
    co_await WhenAny(read.Get(), play);
    if (!read.Get().IsDone())
        co_await CancelHere();
    EpisodeResponse reply = read.Get().Result();
    dropFollowUp.Cancel();
    co_return ReadEpisode{std::move(reply), play};
}

// The combined results of several episodes.
struct Reading {
    std::vector<Shared::Objects::Reward> rewards;
    std::shared_ptr<Shared::Objects::Inventory> converted = std::make_shared<Shared::Objects::Inventory>();
    Bands bands;
    TaskOutcome<> outcome; // the error, if an episode could not be played or reported as read
    Task<> lastPlay;
};

// Plays the episodes until one fails, or until the player wants to stop. After the last episode, returns before its
// last picture is removed from the screen. Reading::lastPlay ends after the removal.
Task<Reading> PlayEpisodesAsync(std::vector<Episode> episodes, bool withoutVoice, FollowUp followUp,
                                Ref<TextureImage> keeper)
{
    Reading reading;
    for (auto episode = episodes.begin(); episode != episodes.end(); ++episode) {
        if (episode != episodes.begin()) {
            // An episode can only begin once the one before has been removed from the screen.
            co_await reading.lastPlay;
            if (ADVStarterQZV::IsSkipped && !co_await AskToReadOnAsync(*episode))
                break;
        }
        const bool isLast = episode + 1 == episodes.end();
        auto played = co_await Outcome(
            PlayEpisodeAsync(*episode, withoutVoice, isLast ? std::move(followUp) : FollowUp(), keeper));
        if (!played) {
            reading.outcome = TaskOutcome<>(played.Error());
            break;
        }
        std::ranges::move(played->reply.ShowRewards, std::back_inserter(reading.rewards));
        if (const auto& inventory = played->reply.Inventory)
            std::ranges::copy(inventory->ConvertedRewards, std::back_inserter(reading.converted->ConvertedRewards));
        for (const auto& [unitId, level] : played->reply.Units)
            reading.bands.insert(unitId);
        reading.lastPlay = played->play;
    }
    co_return reading;
}

Task<> LeadHomeAsync(TaskOutcome<> refusal, EpisodeCategory category)
{
    if (LeadsToTitle(*refusal.As<RpcError>()))
        co_return;
    co_await ExplainRefusalAsync(refusal, {{ApiStatusCode::TermsNotValid, CommonTextType::EventEnded}});
    // During the tutorial, the player is not led home, because the tutorial goes on by itself after its stories. Home
    // may not be open to the player yet, or could begin another story at the same time.
    if (category != EpisodeCategory::Tutorial && !TutorialManager::IsMainTutorial())
        GoHomeAsync().Forget();
}

} // namespace

Task<Bands> PlayAsync(std::vector<Episode> episodes, bool withoutVoice, FollowUp followUp)
{
    ADVPlayParams& params = ADVPlayParams::Instance();
    params.UserConfig = ADVUserConfigSaveData::Load().UserConfig;
    params.BgmPlayer = &SoundPlayer::BGM();
    std::optional<Orvel::Sound::BGMPlayer::CueInfo> formerMusic;
    if (SoundPlayer::BGM().GetStatus() == AudioPlayerStatus::Playing)
        formerMusic = SoundPlayer::BGM().CurrentCue();

    const Ref<TextureImage> keeper = Instantiate(Layouts::Load<TextureImage>("ADVKeeper"));
    OnExit tidyUp([keeper] {
        Screen::SetKeepAwake(false);
        Destroy(keeper);
    });
    Screen::SetKeepAwake(true);
    // A script can change the volume and the fade time of the music. Both are reset when the story ends, and also when
    // the player leaves it for the title.
    OnExit resetMusic([] {
        SoundPlayer::BGM().SetFadeTime(MusicFadeMilliseconds);
        SoundPlayer::BGM().SetVolume(1);
    });

    const Reading reading = co_await PlayEpisodesAsync(episodes, withoutVoice, followUp, keeper);
    const RpcError* refusal = reading.outcome.As<RpcError>();
    if (refusal)
        co_await LeadHomeAsync(reading.outcome, episodes.front().Category);
    else if (!reading.outcome)
        co_await ExplainAsync(reading.outcome);
    // After the last episode, `followUp` begins as soon as this function waits. So the former music must play before
    // the next co_await. The co_awaits above are only reached when an episode has failed, and `followUp` does not run
    // then.
    resetMusic.Now();
    if (formerMusic)
        SoundPlayer::BGM().Play(*formerMusic);
    // `followUp` or a refusal may open another screen, which would close the popup with the rewards. So the popup waits
    // until the new screen is open.
    if (!reading.rewards.empty()) {
        co_await Until(Owner::Program(), [&] { return !reading.lastPlay.IsRunning(); });
        co_await SceneManager::EndOfLoading(Owner::Program());
    }
    co_await RewardListPopup::ShowAsync(CommonTextType::EpisodeBonus, CommonTextType::RewardReceived, reading.rewards);
    co_await ConvertedRewardsPopup::ShowAsync(reading.converted);
    if (!refusal)
        reading.outcome.Rethrow();
    tidyUp.Now();
    // `followUp` runs at the end of the last play. This waits for it, so that the caller gets its error if it fails.
    if (followUp)
        co_await CatchCancel(reading.lastPlay);
    co_return reading.bands;
}

Task<> ExplainAsync(TaskOutcome<> failure)
{
    // Logs the failure at once, because the caller gets it only after the player has closed the popup.
    RunGuarded([&failure] { failure.Rethrow(); });
    if (const auto* download = failure.As<Orvel::Network::RequestException>())
        download->MarkTold();
    return WithInputAsync([] { return Popup().ShowOkPopupAsync("這則故事現在無法播放。\n請稍後再試一次。"); });
}

} // namespace EpisodePlay
