#include "live/result/AfterLiveStory.h"

#include "app/links/GoHome.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/story/AdvPlayer.h"
#include "features/story/testing/ShortStories.h"
#include "framework/adv/commands/ADVCommandCreateLive2DCharacter.h"
#include "framework/scene/testing/StandIns.h"
#include "live/start/LiveStartInfo.h"
#include "net/testing/ScreenTest.h"

namespace {

class AfterLiveStoryTest : public ScreenTest {
protected:
    AfterLiveStoryTest()
    {
        AfterLiveStory::IsSwitchedOn = true;
        Open("StockList");
        _start->DeckId = Player::Data->UserDecks.Keys().front();
    }

    static void TurnThePages()
    {
        for (int page = 0; page < 2; ++page) {
            StepUntil([] { return bool(Named("page")); });
            StepSeconds(0.2f);
            Tap(Named("page"));
        }
    }

    std::shared_ptr<LiveStartInfo> _start = std::make_shared<LiveStartInfo>();
    std::shared_ptr<ShortStories> _stories = ShortStories::Install();
};

TEST_F(AfterLiveStoryTest, HomeOpensWhenTheStoryHasBeenRead)
{
    const Task<bool> story = AfterLiveStory::PlayAsync(_start);
    TurnThePages();
    EXPECT_TRUE(Await(story));
    AwaitScreen("Home");
    EXPECT_TRUE(Orvel::ADV::ADVCommandCreateLive2DCharacterQZV::ClothCards.empty());
}

TEST_F(AfterLiveStoryTest, ThePlayerLeavesTheRoomBeforeTheStoryPlays)
{
    Open("PrivateMultiMatching");
    const auto room = SceneManager::GetModule<MultiConnectionHolderModule>();
    room->Receiver().OnFinishLive.Emit({Player::Data->Profile->Id, {}});

    const Task<bool> story = AfterLiveStory::PlayAsync(_start);
    StepUntilArrived([&] { return !room->IsConnecting(); });
    EXPECT_TRUE(story.IsRunning());
    EXPECT_FALSE(Shows("通訊中斷。"));
}

TEST_F(AfterLiveStoryTest, TheCurrentScreenStaysIfHomeFailsToOpen)
{
    StandIns::HideScreen("Home");
    const Task<bool> story = AfterLiveStory::PlayAsync(_start);
    TurnThePages();
    EXPECT_FALSE(Await(story));
    EXPECT_EQ(SceneManager::CurrentSceneName(), "StockList");
    TakeErrors();
}

TEST_F(AfterLiveStoryTest, AStorysRewardsAppearAfterHomeOpens)
{
    const auto story = AdvPlayer::PlayImmediatelyAsync({EpisodeCategory::Unit, 110001, {}}, GoHomeAsync);
    TurnThePages();
    AwaitScreen("Home");
    Acknowledge("Episode達成獎勵", "關閉");
    Await(story);
}

TEST_F(AfterLiveStoryTest, NoStoryPlaysAfterARehearsal)
{
    _start->IsRehearsal = true;
    EXPECT_FALSE(Await(AfterLiveStory::PlayAsync(_start)));

    _start->IsRehearsal = false;
    _stories->Broken = "sce_4";
    const Task<bool> story = AfterLiveStory::PlayAsync(_start);
    Acknowledge("這則故事現在無法播放。");
    EXPECT_FALSE(Await(story));
    TakeErrors();
    EXPECT_EQ(SceneManager::CurrentSceneName(), "StockList");
}

} // namespace
