#include "debug/gallery/testing/ReportingPageTest.h"
#include "ui/scrolling/ScrollRectExtensions.h"
#include "ui/scrolling/SlidingWindow.h"
#include "ui/scrolling/Swapper.h"

namespace {

class SlidingTest : public ReportingPageTest {
protected:
    SlidingTest() { Open("Sliding"); }
};

TEST_F(SlidingTest, AWindowAcceptsTouchesOnlyWhenFullyOpen)
{
    const Ref<SlidingWindow> side = The<SlidingWindow>("side");
    int steps = 0;
    side->OnMoving().Subscribe(side.Get(), [&] { ++steps; });
    Press("sideArrow");
    Press("upperArrow");
    StepSeconds(0.2f);
    EXPECT_FALSE(side->IsOpen());
    EXPECT_FALSE(CanReach(Named("inside")));

    StepSeconds(0.2f);
    EXPECT_TRUE(side->IsOpen());
    EXPECT_TRUE(CanReach(Named("inside")));
    EXPECT_GE(steps, 18);
    EXPECT_EQ(Named("sideWindow")->GetRect()->Position(), (Vector2{-400, 0}));
    EXPECT_EQ(Named("upperWindow")->GetRect()->Position(), (Vector2{16, -160}));
    EXPECT_EQ(Named("sideArrow")->AtPath("face/content/icon")->GetRect()->Scale().x, -1);
}

TEST_F(SlidingTest, AnOpeningWindowBlocksPressesOnButtonsBelow)
{
    const Ref<SlidingWindow> window = Show(R"(<Node size="600"><Button name="below"/>
        <SlidingWindow><Node id="_windowRect" anchor="1 0 1 1" pivot="0 0.5" size="600 0">
            <Node id="_panel"><with><CanvasGroup/></with><Button/></Node>
            <Button id="_openButton" size="0"><Node id="_openArrow"/></Button>
        </Node></SlidingWindow></Node>)")
                                          ->Find<SlidingWindow>();
    EXPECT_TRUE(CanReach(Named("below")));
    window->Open();
    StepSeconds(0.28f);
    EXPECT_FALSE(window->IsOpen() || CanReach(Named("below")));
    StepSeconds(0.1f);
    window->Close();
    StepSeconds(0.4f);
    EXPECT_TRUE(CanReach(Named("below")));
}

TEST_F(SlidingTest, AWindowFollowsTheLastOfTwoQuickCommands)
{
    const Ref<SlidingWindow> side = The<SlidingWindow>("side");
    using Order = void (SlidingWindow::*)();
    const std::tuple<Order, Order, bool> cases[] = {
        {&SlidingWindow::Toggle, &SlidingWindow::Toggle, false},
        {&SlidingWindow::Open, &SlidingWindow::Close, false},
        {&SlidingWindow::Open, &SlidingWindow::Open, true},
        {&SlidingWindow::Close, &SlidingWindow::Close, false},
    };
    for (const auto& [first, second, endsOpen] : cases) {
        (*side.*first)();
        Step(3);
        (*side.*second)();
        StepSeconds(0.4f);
        EXPECT_EQ(side->IsOpen(), endsOpen);
        EXPECT_EQ(Named("sideWindow")->GetRect()->Position().x, endsOpen ? -400 : 0);
    }
}

TEST_F(SlidingTest, TwoTapsSwapTheTappedTiles)
{
    Press("mode");
    EXPECT_THAT(sounds.Take(), testing::ElementsAre(OutgameSE::OK));
    Press("tile1");
    EXPECT_LT(Distance(CenterOf(Named("frame")), CenterOf(Named("tile1"))), 0.01f);
    Press("tile1");
    EXPECT_FALSE(Named("frame"));

    Press("tile1");
    Press("tile3");
    Press("tile0");
    StepSeconds(0.5f);
    EXPECT_EQ(TakeReport(), "swapped: 1 and 3");
    EXPECT_FALSE(Named("frame"));

    for (const char* name : {"tile0", "mode", "mode", "tile2"})
        Press(name);
    StepSeconds(0.5f);
    EXPECT_EQ(TakeReport(), "") << "leaving the mode must cancel the first tap";
}

TEST_F(SlidingTest, AListScrollsToTheRequestedItem)
{
    const Box viewport = The<ScrollView>("list")->Viewport()->WorldBounds();
    const auto after = [](const char* button) {
        Press(button);
        StepSeconds(0.4f);
        return Named("target")->GetRect()->WorldBounds();
    };
    EXPECT_NEAR(after("Top").Top(), viewport.Top(), 1.01f);
    EXPECT_NEAR(after("Center").Center().y, viewport.Center().y, 1.01f);
    EXPECT_NEAR(after("Bottom").Bottom(), viewport.Bottom(), 1.01f);
}

TEST_F(SlidingTest, ScrollingStopsAtTheEndOfTheList)
{
    const Ref<ScrollView> view = Show(R"(<Node><ScrollView style="free" size="400" content.size="0 1000">
        <Node name="item" anchor="0.5 1" pivot="0.5 0.5" pos="0 -300" size="100"/></ScrollView></Node>)")
                                     ->Find<ScrollView>();
    using enum ScrollRectFocusType;
    for (const auto [focus, position] : {std::pair{Top, 0.5008f}, {Center, 0.7508f}, {Bottom, 1.0f}}) {
        ScrollRectExtensions::VerticallyScrollTo(view, Named("item")->GetRect(), 0, focus);
        EXPECT_NEAR(view->VerticalPosition(), position, 0.0001f);
    }

    view->Content()->SetHeight(400);
    EXPECT_FALSE(ScrollRectExtensions::VerticallyScrollTo(view, Named("item")->GetRect(), 1, Top).IsRunning());
}

} // namespace
