#include "debug/gallery/testing/GalleryTest.h"
#include "framework/appbase/InputGuards.h"
#include "framework/input/InputBlockController.h"

namespace {

class PopupsPageTest : public GalleryTest {
protected:
    PopupsPageTest()
    {
        StartInputGuards();
        OpenPage("Popups");
    }

    static void PressWhenFree(Key key)
    {
        StepUntil([] { return !InputBlockController::IsBlocking(); });
        Step(); // in the first frame after a block, Enter and Escape have no effect
        PressKey(key);
    }

    static void ExpectReport(const char* report)
    {
        StepUntil([&] { return Shows(report); }, 2);
    }
};

TEST_F(PopupsPageTest, EveryDialogClosesOnEscape)
{
    const std::pair<const char*, const char*> cases[] = {
        {"OK", "closed"},           {"OK or cancel", "answer: False"}, {"Three answers", "answer: 0"},
        {"Server error", "closed"}, {"Retire", "answer: False"},       {"Asked once", "answer: False"},
        {"Spinner", "answer: 0"},   {"Long text", "closed"},           {"Web page", "closed"}};
    for (const auto& [button, report] : cases) {
        SCOPED_TRACE(button);
        Press(button);
        PressWhenFree(Key::Escape);
        ExpectReport(report);
    }
}

TEST_F(PopupsPageTest, TabAndEnterChooseAnAnswerInADialog)
{
    Press("Three answers");
    for (const Key key : {Key::Tab, Key::Tab, Key::Enter})
        PressWhenFree(key);
    ExpectReport("answer: 1");
}

TEST_F(PopupsPageTest, ArrowKeysTurnThePagesOfTips)
{
    Press("Tips");
    for (const Key key : {Key::Right, Key::Right, Key::Escape}) {
        PressWhenFree(key);
        StepSeconds(0.3f); // a page only counts as read when it has slid to the middle
    }
    ExpectReport("closed");
}

TEST_F(PopupsPageTest, ThePriceChangesWithTheChosenAmount)
{
    Press("Spinner");
    Press("add");
    Press("add");
    EXPECT_TRUE(Labelled("15"));
    Press("購買");
    ExpectReport("answer: 3");
}

TEST_F(PopupsPageTest, StackedPopupsCanBeClosedOneByOneOrAllAtOnce)
{
    for (const char* button : {"Stack", "再下一階", "再下一階"}) {
        Press(button);
        StepSeconds(0.5f);
    }
    PressWhenFree(Key::Escape);
    StepSeconds(0.5f);
    EXPECT_TRUE(Shows("第 2 階") && !Shows("第 3 階"));
    Press("全部關閉");
    ExpectReport("closed");
}

} // namespace
