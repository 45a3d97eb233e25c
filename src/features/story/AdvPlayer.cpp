#include "features/story/AdvPlayer.h"

#include "app/links/DeepLinkManager.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RequestException.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundPlayer.h"
#include "features/story/EpisodePlay.h"
#include "features/story/ReadEpisodeConfirmPopup.h"
#include "framework/adv/ADVInstanceManager.h"
#include "framework/adv/ADVSoundManager.h"
#include "framework/appbase/InSceneLoading.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "master/episodes/EpisodeMaster.h"
#include "shared/Config.h"
#include "shared/objects/Tutorial.h"

using namespace Orvel::ADV;
using Shared::Objects::TutorialActionType;

namespace {

void NoteTutorialAction(ReadEpisodeConfirmPopup::PlayType playType, const AdvPlayer::Episode& first)
{
    if (TutorialManager::IsMainTutorial())
        Shared::Objects::TutorialActionId::SendTutorialAction(
            TutorialActionType::ReadUnitStory, std::to_underlying(playType) + first.Id % 100'000 / 10'000 * 10);
}

Task<> PrepareAsync(std::shared_ptr<EpisodeResourceManager> resources, bool withoutVoice)
{
    if (!resources->IsDownloadFilesSet()) {
        const auto block = InputBlockController::BlockWithUsing();
        co_await resources->CalculateAsync();
    }
    if (withoutVoice)
        resources->RemoveVoiceResources();
    co_await DownloadModule::DownloadAsync(resources->DownloadFiles(), DownloadModule::WorkerCount, true, {},
                                           MissingFiles::Skip);
}

Task<> DownloadWhatIsMissingAsync(AdvPlayer::Episode episode)
{
    const auto block = InputBlockController::BlockWithUsing();
    const auto loading = InSceneLoading::ShowWithUsing();
    const auto paths = co_await AdvPlayer::GetEpisodeRequiredResourcesAsync(std::move(episode));
    const auto files = RevisionManager::Instance()->GetNeedsDownloadFiles({paths.begin(), paths.end()});
    co_await DownloadModule::DownloadAsync(files, DownloadModule::WorkerCount, false, {}, MissingFiles::Skip);
}

} // namespace

Task<std::set<int>> AdvPlayer::PlayImmediatelyAsync(Episode episode, std::function<Task<>()> followUp)
{
    const auto prepared = co_await Outcome(DownloadWhatIsMissingAsync(episode));
    if (!prepared) {
        co_await EpisodePlay::ExplainAsync(prepared);
        prepared.Rethrow();
    }
    co_return co_await EpisodePlay::PlayAsync({std::move(episode)}, false, std::move(followUp));
}

Task<bool> AdvPlayer::PlayWithConfirmPopupAsync(std::vector<Episode> episodes)
{
    using enum ReadEpisodeConfirmPopup::PlayType;
    if (episodes.empty())
        co_return false;
    const Episode first = episodes.front();
    // An update may have removed the episode from the tables while the player was looking at the list.
    if (!first.Master()) {
        co_await Popup().ShowOkPopupAsync(CommonTextType::PlayTermEnded);
        co_return false;
    }
    const auto single = std::make_shared<EpisodeResourceManager>(std::vector{first});
    const auto all = std::make_shared<EpisodeResourceManager>(episodes);
    const auto answer =
        co_await OpenPopupAsync<ReadEpisodeConfirmPopup>(first.Master()->Title, episodes.size() > 1, single, all);
    if (answer.Type == Cancel)
        co_return false;

    const auto chosen = answer.IsContinuouslyPlay ? all : single;
    // Enables deep links again when this function ends, if the screen on which it began is still there. If the server
    // has refused a call and the player was led home, the home screen enables deep links after it has shown its
    // notices.
    const OnExit allowLinks([screen = SceneManager::CurrentScene()] {
        if (screen)
            DeepLinkManager::SetEnabled(true);
    });
    DeepLinkManager::SetEnabled(false);
    const auto prepared = co_await Outcome(PrepareAsync(chosen, answer.Type == WithoutVoice));
    if (!prepared) {
        // If the player has given up the download because of an error, they have already been told of the error.
        const auto* download = prepared.As<Orvel::Network::RequestException>();
        if (!download || !download->WasTold())
            co_await EpisodePlay::ExplainAsync(prepared);
        co_return false;
    }
    NoteTutorialAction(answer.Type, first);
    co_await EpisodePlay::PlayAsync(chosen->Episodes(), answer.Type == WithoutVoice);
    co_return true;
}

std::string AdvPlayer::ScriptPath(const Episode& episode)
{
    return ADVFolderPath::ScenarioDataFolderPath + "/" + episode.ScenarioResourceName()
           + Orvel::Config::Instance().ScenarioFileExtension;
}

Task<std::set<std::string>> AdvPlayer::GetEpisodeRequiredResourcesAsync(Episode episode)
{
    const std::string name = episode.ScenarioResourceName();
    // The script is downloaded by the DownloadModule, like all other files of the episode. So the player sees when it
    // is stuck, and can give up.
    const auto script = RevisionManager::Instance()->GetNeedsDownloadFiles({ScriptPath(episode)});
    co_await DownloadModule::DownloadAsync(script, 1, false, {}, MissingFiles::Skip);
    std::set<std::string> paths = co_await ADVScenePlayer::GetRequiredResourceListAsync(name);
    paths.insert(Orvel::Config::Instance().SoundFilePath + "/" + ADVFolderPath::VoiceFolderPath + "/" + name + ".acb");
    co_return paths;
}

void AdvPlayer::TogglePause(bool isPause)
{
    const Ref<ADVStarter> story = ADVInstanceManager::Instance().Current();
    if (const auto sound = story ? story->FunctionProvider()->Get<ADVSoundManager>() : nullptr)
        sound->TogglePause(isPause);
}

void AdvPlayer::Abandon()
{
    if (const Ref<ADVStarter> story = ADVInstanceManager::Instance().Current())
        story->DestroyAsync(ADVEnding::Abandoned).Forget();
}
