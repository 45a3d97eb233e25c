#include "debug/gallery/PlaceCarousels.h"
#include "debug/gallery/testing/ReportingPageTest.h"
#include "engine/widgets/KeyFocus.h"
#include "ui/tabs/ToggleExtensions.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using enum OutgameSE;

class CarouselTest : public ReportingPageTest {
protected:
    CarouselTest()
    {
        Open("Carousels");
        arrows = The<PlaceArrowCarousel>("arrows");
        upright = The<PlaceCarousel>("upright");
        arrows->OnSelectedChanged().Skip(1).Subscribe(arrows.Get(), [this](int index) { heard.push_back(index); });
    }

    static Ref<LoopCellBase> Cell(Ref<LoopListBase> carousel, int index)
    {
        const auto cells = carousel->GetNode()->FindAll<LoopCellBase>();
        return *std::ranges::find(cells, index, [](const auto& cell) { return cell->Index(); });
    }

    static int LitDot(std::string_view name) { return ToggleExtensions::GetOnIndex(Named(name)->FindAll<Toggle>()); }

    Ref<PlaceArrowCarousel> arrows;
    Ref<PlaceCarousel> upright;
    std::vector<int> heard;
};

TEST_F(CarouselTest, OpeningACarouselPlaysNoSound)
{
    EXPECT_THAT(sounds.Take(), IsEmpty());
    EXPECT_NEAR(Cell(arrows, 1)->GetRect()->Position().x, 0.114f * 3000, 0.01f);
    EXPECT_NEAR(Cell(upright, 1)->GetRect()->Position().y, -0.09f * 1500, 0.01f);
}

TEST_F(CarouselTest, ScrollingSelectsEachItemOnTheWay)
{
    arrows->Select(3, true);
    StepSeconds(0.4f);
    EXPECT_THAT(heard, ElementsAre(1, 2, 3));
    EXPECT_THAT(sounds.Take(), ElementsAre(Scroll, Scroll));
    EXPECT_EQ(LitDot("dots"), 3);
    for (const int index : {2, 3, 4})
        EXPECT_EQ(Cell(arrows, index)->GetNode()->Child(0)->AtPath("face/chosen")->IsActive(), index == 3);

    arrows->Select(6);
    StepUntil([&] { return heard.back() == 4; });
    arrows->StopScroll();
    StepSeconds(0.4f);
    EXPECT_EQ(arrows->Position(), 4);
}

TEST_F(CarouselTest, ATapMovesANeighbouringItemToTheMiddle)
{
    std::vector<int> tapped;
    arrows->OnClickedCell().Subscribe(arrows.Get(), [&](int index) { tapped.push_back(index); });
    Tap(Cell(arrows, 1));
    EXPECT_LT(arrows->Position(), 0.5f);
    StepSeconds(0.4f);
    EXPECT_EQ(TakeReport(), "arrows: 1");
    Tap(Cell(arrows, 1));
    EXPECT_EQ(TakeReport(), "arrows: opens 1");
    EXPECT_THAT(tapped, ElementsAre(1, 1));
    EXPECT_THAT(sounds.Take(), ElementsAre(Scroll, OK));

    Tap(Cell(upright, 2));
    EXPECT_EQ(upright->Position(), 2);
}

TEST_F(CarouselTest, ADoubleClickMovesOnlyOneItem)
{
    const Vector2 right = CenterOf(Cell(arrows, 1));
    const Vector2 left = 2 * CenterOf(arrows) - right;
    const auto tap = [this](const std::vector<Vector2>& places) {
        for (const Vector2 place : places) {
            TapAt(place);
            StepSeconds(0.15f);
        }
        StepSeconds(0.4f);
        return arrows->Position();
    };
    EXPECT_EQ(tap({right, right}), 1);
    EXPECT_EQ(tap({right, right, right, right}), 4);
    EXPECT_EQ(tap({right, left}), 4);

    // Even while another finger rests on the screen, a double tap moves the carousel by only one item.
    FingerDown({-20, 300});
    for (int taps = 0; taps < 2; ++taps) {
        FingerDown(right, 1);
        FingerUp(right, 1);
        StepSeconds(0.15f);
    }
    EXPECT_EQ(tap({}), 5);
}

TEST_F(CarouselTest, AnItemOpenedWhileScrollingStaysInTheMiddle)
{
    arrows->Select(5);
    StepUntil([this] { return arrows->SelectedIndex() == 2; });
    Tap(Cell(arrows, 2));
    EXPECT_EQ(TakeReport(), "arrows: opens 2");
    StepSeconds(0.4f);
    EXPECT_EQ(arrows->Position(), 2);
}

TEST_F(CarouselTest, TwoQuickKeyPressesAreNotADoubleClick)
{
    KeyFocus::Set(Cell(arrows, 0)->GetNode()->Find<Button>());
    PressKey(Key::Enter);
    EXPECT_EQ(TakeReport(), "arrows: opens 0");
    PressKey(Key::Right);
    StepSeconds(0.15f);
    PressKey(Key::Enter);
    EXPECT_EQ(TakeReport(), "arrows: opens 1");
}

TEST_F(CarouselTest, ADoubleTapKeepsChangesMadeBetweenItsTwoTaps)
{
    const Vector2 right = CenterOf(Cell(arrows, 1));
    const auto tapBeforeAndAfter = [&](const std::function<void()>& change) {
        TapAt(right);
        change();
        StepSeconds(0.1f);
        TapAt(right);
        StepSeconds(0.5f);
        return arrows->Position();
    };
    EXPECT_EQ(tapBeforeAndAfter([this] { TurnWheel(arrows, -1); }), 2);
    EXPECT_EQ(tapBeforeAndAfter([this] { arrows->SetData(CarouselPlaces(6)); }), 0);
}

TEST_F(CarouselTest, ArrowsDisappearAtTheEndOfTheList)
{
    EXPECT_FALSE(Named("left"));
    Press("right");
    StepSeconds(0.4f);
    EXPECT_TRUE(Named("left"));
    Drag(CenterOf(arrows), {-342, 0});
    StepSeconds(0.4f);
    EXPECT_THAT(heard, ElementsAre(1, 2));
    arrows->Jump(6);
    EXPECT_FALSE(Named("right"));

    Press("loopLeft");
    StepSeconds(0.4f);
    EXPECT_EQ(TakeReport(), "looping: 6");
    EXPECT_TRUE(Named("loopLeft") && Named("loopRight"));
}

TEST_F(CarouselTest, ACarouselWithArrowsReturnsToTheStartWhenItsItemsChange)
{
    arrows->Jump(2);
    upright->Jump(2);
    Press("3 個");
    EXPECT_EQ(upright->SelectedIndex(), 2);
    EXPECT_EQ(LitDot("uprightDots"), 2);
    EXPECT_EQ(arrows->Position(), 0);

    Press("7 個");
    EXPECT_THAT(heard, ElementsAre(2, 0, 0));
}

TEST_F(CarouselTest, ASingleItemCannotBeScrolled)
{
    Press("1 個");
    for (const char* hidden : {"left", "right", "loopLeft", "loopRight", "dots"})
        EXPECT_FALSE(Named(hidden)) << hidden;
    EXPECT_FALSE(Shows("今晚哪裡都沒開"));
    FingerDown(CenterOf(arrows));
    FingerMove(CenterOf(arrows) + Vector2{200, 0});
    EXPECT_EQ(arrows->Position(), 0);
    FingerUp(CenterOf(arrows) + Vector2{200, 0});

    Press("7 個");
    arrows->Jump(4);
    sounds.Take();
    Press("沒有");
    EXPECT_TRUE(Shows("今晚哪裡都沒開"));
    EXPECT_EQ(heard.back(), 0);
    EXPECT_FALSE(Named("left") || Named("right"));
    EXPECT_THAT(sounds.Take(), ElementsAre(Select));
}

} // namespace
