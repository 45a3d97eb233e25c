#include "app/title/testing/TitleTest.h"

#include "app/start/GlobalInitializer.h"
#include "app/terms/TermsOfServiceAgreementSaveData.h"
#include "app/title/OpeningMoviePlayer.h"
#include "debug/play/Newcomer.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "features/story/testing/ShortStories.h"
#include "framework/scene/SceneManager.h"
#include "live/result/AfterLiveStory.h"
#include "master/profile/ProfileMasters.h"
#include "net/filters/RevisionFollowUp.h"

TitleTest::StartUp::StartUp()
{
    GlobalInitializer::Initialize();
}

TitleTest::TitleTest()
{
    AnnouncedDownloadSize = INT64_MAX; // no download is large enough to be announced to the player
    // Empties the table TitleDisplayMaster, so that the title screen does not show a card. The pictures of cards are
    // only rendered for ./play, and do not exist in tests.
    _resources.PublishTable<TitleDisplayMaster>({});
    AfterLiveStory::IsSwitchedOn = false; // the pictures of these stories do not exist in tests
    ShortStories::Install();
    _server.Command("newcomers None");
}

void TitleTest::LoadTitle()
{
    Await(LoadScene("Title"));
}

void TitleTest::SkipOpening()
{
    StepUntil([] { return !SceneManager::IsLoading(); });
    StepUntil([] {
        for (const char* name : {"skipLogo", "skip"})
            if (const Ref<Node> button = Named(name); button && CanReach(button))
                Tap(button);
        return !FindFirst<OpeningMoviePlayer>();
    });
}

void TitleTest::PlayToHome()
{
    Await(std::make_shared<Newcomer>()->PlayUntilAsync([] { return IsOpen("Home"); }), 60);
}

void TitleTest::PlayToFirstSong()
{
    Await(std::make_shared<Newcomer>()->PlayUntilAsync([] { return IsOpen(FirstSong); }), 60);
}

void TitleTest::ReturnToTitle()
{
    Await(SceneManager::LoadSceneAsync("Title"));
}

void TitleTest::AcceptTerms()
{
    TermsOfServiceAgreementSaveData{.IsAgree = true}.Save();
}

bool TitleTest::IsOpen(std::string_view sceneName)
{
    return SceneManager::CurrentSceneName() == sceneName && !SceneManager::IsLoading();
}

int TitleTest::CountCalls(std::string_view method)
{
    std::ranges::move(_server.TakeCalls(), std::back_inserter(_calls));
    const std::string ending = fmt::format("/{}", method);
    return static_cast<int>(std::ranges::count_if(_calls, [&](const auto& path) { return path.ends_with(ending); }));
}
