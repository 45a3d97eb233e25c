#include "debug/gallery/testing/ReportingPageTest.h"
#include "engine/widgets/Button.h"

namespace {

class PagingTest : public ReportingPageTest {
protected:
    PagingTest() { Open("Paging"); }

    // Returns the texts of the cells, with a star after the selected one.
    static std::string ShownPage()
    {
        std::string page;
        for (const Ref<Label>& name : Named("selector")->FindAll<Label>())
            page += name->Text() + (name->GetNode()->Parent()->AtPath("chosen")->IsActive() ? "* " : " ");
        return page;
    }
};

TEST_F(PagingTest, TurningPagesKeepsTheSelectedItem)
{
    EXPECT_EQ(ShownPage(), "練習室 觀景台* 電影院 ");
    Press("nextPage");
    EXPECT_EQ(ShownPage(), "早班船 ");
    EXPECT_FALSE(The<Button>("nextPage")->IsInteractable());
    EXPECT_EQ(TakeReport(), "");

    Press("formerPage");
    Press("formerPage");
    Tap(Named("selector")->FindAll<Label>().at(2));
    EXPECT_EQ(ShownPage(), "唱片行 長階梯 夜市* ");
    EXPECT_EQ(TakeReport(), "selected 2");
    Tap(Named("selector")->FindAll<Label>().at(2));
    EXPECT_EQ(TakeReport(), "");
}

TEST_F(PagingTest, TappingAnotherFavoriteMovesTheSelectionToIt)
{
    const auto cells = Named("favorites")->FindAll<Button>();
    Tap(cells.at(0));
    Tap(cells.at(2));
    EXPECT_EQ(TakeReport(), "夜市");
    std::string marks;
    for (const Ref<Button>& cell : cells) {
        for (const Ref<Node>& part : cell->GetNode()->Branch(ActiveOnly))
            marks += part->Name() == "chosen" ? "*" : part->Name() == "inUse" ? "u" : "";
        marks += "|";
    }
    EXPECT_EQ(marks, "|u|*u|||||");
}

TEST_F(PagingTest, APosterIsCreatedOnceAndThenReused)
{
    for (const char* arrow : {"nextPoster", "formerPoster"}) {
        for (int page = 0; page < 5; ++page) {
            Press(arrow);
            StepSeconds(0.4f);
        }
    }
    EXPECT_NEAR(CenterOf(Labelled("唱片行 ×1")).x, CenterOf(Named("posters")).x, 1);
}

TEST_F(PagingTest, TheSlideOpenCarouselOpensByItselfAndClosesAtATap)
{
    StepSeconds(0.2f);
    EXPECT_EQ(Named("slideOpen")->GetRect()->Height(), Named("room")->GetRect()->Height());
    Tap(Named("frame"));
    StepSeconds(0.2f);
    EXPECT_EQ(Named("slideOpen")->GetRect()->Height(), 130);
}

} // namespace
