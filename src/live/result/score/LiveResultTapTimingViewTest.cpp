#include "live/result/score/LiveResultTapTimingView.h"

#include "engine/layout/Layouts.h"
#include "framework/popup/testing/PopupTest.h"

namespace {

class LiveResultTapTimingViewTest : public PopupTest {
protected:
    Ref<LiveResultTapTimingView> _view = Show(R"(
        <LiveResultTapTimingView layout="none" size="200 100" _lineSeparators="-1 0 1" _percentSeparators="-1 0 1">
          <Node id="_lines" name="late" anchor="0 0 1 0" size="0 0"/>
          <Node id="_lines" name="early" anchor="0 0 1 0" size="0 0"/>
          <Text id="_percentTexts" repeat="2">-</Text>
        </LiveResultTapTimingView>)")
                                             ->Get<LiveResultTapTimingView>();
};

TEST_F(LiveResultTapTimingViewTest, ATapOnTheLimitOfTwoBarsCountsForTheFirstOfThem)
{
    Await(_view->AnimateAsync({0, 0.5f, 0.5f, 1, -1, 2, 2, 2}));
    EXPECT_NEAR(Named("late")->GetRect()->Height(), 100.0f / 3, 0.01f);
    EXPECT_FLOAT_EQ(Named("early")->GetRect()->Height(), 100);
    EXPECT_THAT(TextsOf(_view), testing::ElementsAre("12%", "38%"));
}

TEST_F(LiveResultTapTimingViewTest, TheTimingStaysEmptyIfNoTapIsInRange)
{
    EXPECT_TRUE(_view->AnimateAsync({5}).IsDone());
    EXPECT_THAT(TextsOf(_view), testing::ElementsAre("-", "-"));
}

TEST_F(LiveResultTapTimingViewTest, AnUntouchedNoteDoesNotCountAsLate)
{
    const auto view = Instantiate(Layouts::Load<LiveResultTapTimingView>("LiveResultTapTimingView"));
    Await(view->AnimateAsync({-0.141f, -0.13f, 0.1f, 0.1f}));
    EXPECT_THAT(TextsOf(view), testing::ElementsAre("25%", "SLOW", "0%", "JUST", "50%", "FAST"));
}

} // namespace
