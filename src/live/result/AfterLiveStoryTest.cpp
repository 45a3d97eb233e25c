#include "live/result/AfterLiveStory.h"

#include "features/story/testing/ShortStories.h"
#include "framework/adv/commands/ADVCommandCreateLive2DCharacter.h"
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

    std::shared_ptr<LiveStartInfo> _start = std::make_shared<LiveStartInfo>();
    std::shared_ptr<ShortStories> _stories = ShortStories::Install();
};

TEST_F(AfterLiveStoryTest, HomeOpensWhenTheStoryHasBeenRead)
{
    const Task<bool> story = AfterLiveStory::PlayAsync(_start);
    for (int page = 0; page < 2; ++page) {
        StepUntil([] { return bool(Named("page")); });
        StepSeconds(0.2f);
        Tap(Named("page"));
    }
    EXPECT_TRUE(Await(story));
    AwaitScreen("Home");
    EXPECT_TRUE(Orvel::ADV::ADVCommandCreateLive2DCharacterQZV::ClothCards.empty());
}

TEST_F(AfterLiveStoryTest, ThereIsNoneAfterARehearsalAndABrokenOneDoesNotHoldThePlayer)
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
