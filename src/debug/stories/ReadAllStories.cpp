#include "debug/stories/ReadAllStories.h"

#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RevisionManager.h"
#include "engine/tasks/Waits.h"
#include "features/story/AdvPlayer.h"
#include "framework/adv/ADVInstanceManager.h"
#include "framework/adv/message/ADVViewSelectButton.h"
#include "master/episodes/EpisodeMaster.h"

using namespace Orvel::ADV;

namespace {

// Keeps the current story going. Called in every frame, because choices end the skipping and wait for the player. Picks
// the first answer of a choice, and starts the skipping again.
void KeepStoryGoing()
{
    const Ref<ADVStarter> story = ADVInstanceManager::Instance().Current();
    const auto player = story ? story->ScenePlayer() : nullptr;
    if (!player)
        return;
    if (const auto choice = story->GetNode()->Find<ADVViewSelectButton>())
        choice->GetNode()->Find<Button>()->OnClick.Invoke();
    else if (!player->IsSkipping())
        player->SkipSceneAsync().Forget();
}

} // namespace

Task<> ReadAllStoriesAsync()
{
    int failures = 0;
    for (const EpisodeMaster* master : EpisodeMaster::GetList()) {
        const AdvPlayer::Episode episode{master->Category, master->Id};
        fmt::print("{} {}\n", episode.ScenarioResourceName(), master->Title);
        const auto paths = co_await AdvPlayer::GetEpisodeRequiredResourcesAsync(episode);
        const auto files = RevisionManager::Instance()->GetNeedsDownloadFiles({paths.begin(), paths.end()});
        co_await DownloadModule::DownloadAsync(files, DownloadModule::WorkerCount, false);
        const Task<> play = ADVInstanceManager::Instance().PlayAdvAsync(episode.ScenarioResourceName(), {});
        while (play.IsRunning()) {
            KeepStoryGoing();
            co_await NextFrame();
        }
        if (!play.IsDone()) {
            ++failures;
            fmt::print("    failed\n");
        }
    }
    if (failures > 0)
        throw std::runtime_error(
            fmt::format("{} stories could not be read to the end; each is marked \"failed\" above", failures));
}
