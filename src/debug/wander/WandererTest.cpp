#include "debug/wander/Wanderer.h"

#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "engine/app/Frame.h"
#include "engine/input/Input.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/character/testing/TestModels.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "live/testing/LiveTest.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "net/testing/ScreenTest.h"

namespace {

using testing::HasSubstr;

class WandererTest : public ScreenTest {
protected:
    WandererTest()
    {
        // Hides errors about missing pictures from the wanderer, which would note them as faults. TestServer has
        // already added this filter, but the log passes each line first to the listener that was added last. The
        // wanderer was added after that filter, so the filter is added once more here.
        TestServer::IgnoreMissingPictures();
        // Ignores errors about links to screens that do not exist, because EveryLinkTest checks all links.
        Log::SetSink([former = Log::SetSink({})](LogLevel level, std::string_view line) {
            if (!line.ends_with("which this version does not have"))
                former(level, line);
        });
        // The stories that the wanderer happens to start need models and scripts.
        TestModels::Install();
        Orvel::ADV::ADVAssetLoader::SetLoader(
            std::make_shared<Orvel::AssetManagement::DownloadInterceptEncryptedPersistentFileAssetLoader>(""));
        ChangePlayer("veteran 1");
        _server.Command("seed 1");
        Open("Home");
    }

    void Wander(int steps)
    {
        constexpr float Hour = 3600;
        Await(_wanderer->WanderAsync(steps), Hour);
        Await(_wanderer->GoHomeAsync(), Hour);
        Await(_wanderer->CompareWithServerAsync());
    }

    void ExpectStopsFor(const char* reason)
    {
        EXPECT_THAT([this] { Wander(1); }, testing::ThrowsMessage<std::runtime_error>(HasSubstr(reason)));
        TakeErrors();
    }

    const std::shared_ptr<Wanderer> _wanderer = std::make_shared<Wanderer>(1);
};

TEST_F(WandererTest, TwoHundredRandomStepsCauseNoErrors)
{
    std::set<int> songs;
    for (const ChartMaster* chart : ChartMaster::GetList()) {
        if (chart->Music()->IsValidTerm() && songs.insert(chart->MusicPrimaryKey).second)
            LiveTest::InstallSilentSong(chart->Id);
    }
    Wander(200);
    EXPECT_THAT(_wanderer->Report(), testing::ContainsRegex("wandered 200 steps: [0-9]+ of [0-9]+ screens, [1-9]"));
}

TEST_F(WandererTest, TapsWhenAnAnimationWaitsForATap)
{
    auto block = InputBlockController::BlockWithUsing();
    Owner show;
    Frame::Hook(FrameStep::End, &show, [&block] {
        if (Pointer::Pressed())
            block.Dispose();
    });
    Wander(1);
}

TEST_F(WandererTest, FailedCallsDoNotPreventTheComparisonWithTheServer)
{
    for (int count = 0; count < 4; ++count)
        _server.Command("fail GetFullUserInfoAsync 108");
    Await(_wanderer->CompareWithServerAsync());
}

TEST_F(WandererTest, StopsAtALoggedError)
{
    LOG_ERROR("planted");
    ExpectStopsFor("an error was logged: planted");
}

TEST_F(WandererTest, StopsWhenInputStaysBlocked)
{
    const auto block = InputBlockController::BlockWithUsing();
    ExpectStopsFor("blocked for a minute");
}

TEST_F(WandererTest, StopsWhenAPopupStaysOpenAfterItsScreen)
{
    Popup().ShowOkPopupAsync("planted").Forget();
    Rest(1);
    SceneManager::OnLeaving.RemoveAll(); // otherwise the popup would close with its screen
    Await(SceneManager::LoadSceneAsync("StockList"));
    Rest(1);
    ExpectStopsFor("the popup SimplePopup of the screen Home is still open");
}

TEST_F(WandererTest, StopsWhenTheBackKeyWouldPressAHiddenButton)
{
    Popup().ShowOkPopupAsync("planted", "關閉").Forget();
    Settle();
    const Ref<Button> hidden = Node::New("hidden")->Add<Button>();
    hidden->SetActive(false);
    AndroidBackKey::RegisterClickCallback(hidden);
    Rest(1);
    ExpectStopsFor("the back key cannot press its button");
}

TEST_F(WandererTest, StopsWhenGameAndServerDataDiffer)
{
    Player::Data->Inventory.Stocks[99999] = 1;
    ExpectStopsFor("stock 99999");
}

} // namespace
