// Plays the most important way through the game: from the first start to the first song, its results, and home.

#include "app/title/testing/TitleTest.h"
#include "debug/play/Newcomer.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/FindWidget.h"
#include "live/scene/LiveMainPresenter.h"
#include "live/testing/LiveTest.h"
#include "master/music/ChartMaster.h"
#include "net/DifferencesFromServer.h"
#include "shared/Player.h"

namespace {

using namespace testing;

class FirstSongTest : public TitleTest {
protected:
    static void PlayUntil(std::function<bool()> hasArrived)
    {
        constexpr float LongestWay = 600;
        Await(std::make_shared<Newcomer>()->PlayUntilAsync(std::move(hasArrived)), LongestWay);
    }

    static void PlayUntilOffered(std::string sceneName, std::string button)
    {
        PlayUntil([=] { return IsOpen(sceneName) && FindWidget(button); });
    }

    static void InstallSongs()
    {
        for (const ChartMaster* chart :
             ChartMaster::Where([](const ChartMaster* chart) { return chart->Difficulty == ChartDifficulty::Hard; }))
            LiveTest::InstallSilentSong(chart->Id);
    }
};

TEST_F(FirstSongTest, ResultsAreKeptAfterAServerRestart)
{
    LoadTitle();
    PlayToHome();
    InstallSongs();

    std::shared_ptr<LiveModel> live;
    PlayUntil([&] {
        const auto scene = FindFirst<LiveMainPresenter>();
        live = scene && !SceneManager::IsLoading() ? scene->Model() : nullptr;
        return live && !live->FirstChart()->Master->Music()->IsLesson();
    });
    PlayUntilOffered("LiveResultScore", "next");
    const std::string score = TextOf("played");
    const std::string rating = TextOf("rating");
    // The last page of the results leads home. While an event runs, it leads on to the event's page instead.
    PlayUntil([] { return IsOpen("LiveResultExp") && (FindWidget("home") || FindWidget("next")); });
    const std::string level = TextOf("player");
    PlayToHome();
    EXPECT_THAT(Await(DifferencesFromServerAsync()), IsEmpty());

    _server.Kill();
    _server.Start();
    ReturnToTitle();
    PlayToHome();
    const auto best = Player::FindClearInfo(live->FirstChart()->Master->Id);
    ASSERT_TRUE(best);
    EXPECT_EQ(score, std::to_string(best->Score));
    EXPECT_EQ(best->ClearRank, Shared::Objects::ClearRank::PerfectFullCombo);
    EXPECT_EQ(best->ClearCount, 1);
    EXPECT_THAT(rating, EndsWith(fmt::format("評級 {0} (+{0})", Player::Data->Profile->HighScoreRating.value())));
    EXPECT_THAT(level, HasSubstr(fmt::format("Rank {} ", Player::Data->Profile->Level.Value)));
    EXPECT_EQ(CountCalls("LoginAsync"), 1) << "there must be one login since the restart";
}

} // namespace
