// Plays the tutorial, the first half hour of the game, from entering a name to the record shop. The test presses only
// what the tutorial points at, so every step must lead to the next one.

#include "app/title/testing/TitleTest.h"
#include "app/tutorial/TutorialManager.h"
#include "debug/play/Newcomer.h"
#include "framework/scene/SceneManager.h"
#include "live/testing/LiveTest.h"
#include "master/music/ChartMaster.h"
#include "net/DifferencesFromServer.h"
#include "shared/Player.h"

namespace {

using Shared::Objects::TutorialPhase;

// When the parameter is true, the server is killed and the game goes back to the title as soon as a new phase of the
// tutorial is reached.
class TutorialTest : public TitleTest, public testing::WithParamInterface<bool> {
protected:
    TutorialTest() { _server.Command("newcomers Start"); }

    static void PlayUntil(std::function<bool()> hasArrived)
    {
        constexpr float LongestWay = 900;
        Await(std::make_shared<Newcomer>()->PlayUntilAsync(std::move(hasArrived)), LongestWay);
    }

    static void InstallSongs()
    {
        for (const TutorialMusicMaster* song : TutorialMusicMaster::GetList())
            LiveTest::InstallSilentSong(ChartMaster::Get(song->Id, ChartDifficulty::Easy)->Id);
    }

    void Restart()
    {
        _server.Kill();
        _server.Start();
        ReturnToTitle();
    }
};

TEST_P(TutorialTest, LeadsFromEnteringANameToTheRecordShop)
{
    LoadTitle();
    PlayToFirstSong();
    InstallSongs();
    const auto phase = [] { return Player::Data->TutorialPhase; };
    for (std::set reached{phase()}; phase() != TutorialPhase::None;) {
        PlayUntil([&] { return !SceneManager::IsLoading() && !reached.contains(phase()); });
        reached.insert(phase());
        if (GetParam())
            Restart();
    }
    PlayToHome();
    EXPECT_THAT(Await(DifferencesFromServerAsync()), testing::IsEmpty());
}

TEST_F(TutorialTest, ContinuesAfterRefusedServerCalls)
{
    LoadTitle();
    PlayToFirstSong();
    InstallSongs();
    for (const char* call :
         {"StartSoloLiveAsync", "ILiveService/FinishAsync", "ReadEpisodeAsync", "GetHomeDataAsync", "UpgradeCardAsync",
          "GetMissionStatusAsync", "DrawGachaAsync", "ReceiveRewardAndGetMissionDetailsAsync", "PingAsync",
          "GetUserClubAsync", "IClubService/ModifyDeckContentAsync", "SetMedleyMusicAsync", "GetMusicOwnedInfoAsync"})
        _server.Command(fmt::format("fail {} 124", call));
    for (int step = 0; step < 4; ++step)
        _server.Command("fail ProcessTutorialPhaseAsync 124");
    PlayUntil([] { return Player::Data->TutorialPhase == TutorialPhase::None; });
    PlayToHome();
    TakeErrors();
}

INSTANTIATE_TEST_SUITE_P(Restarts, TutorialTest, testing::Bool());

} // namespace
