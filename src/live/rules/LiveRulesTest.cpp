#include "engine/testing/EngineTest.h"
#include "framework/appbase/Option.h"
#include "live/rules/LiveConfig.h"
#include "live/rules/NoteTimeManager.h"
#include "live/rules/SkillTimes.h"

namespace {

using testing::FloatNear;
using testing::Pointwise;
using Times = std::vector<float>;

using LiveRulesTest = EngineTest;

TEST_F(LiveRulesTest, EarlyAndLateTapsAreJudgedAlike)
{
    using enum Evaluation;
    const std::pair<float, Evaluation> cases[]{{0, JustPerfect}, {0.025f, JustPerfect}, {-0.026f, Perfect},
                                               {-0.08f, Great},  {0.11f, Good},         {0.14f, Bad},
                                               {0.141f, Miss}};
    for (const auto [gap, grade] : cases)
        EXPECT_EQ(LiveConfig::Instance().GetEvaluation(gap), grade) << gap;
}

TEST_F(LiveRulesTest, NotesThatAreNotHitStopJustBelowTheJudgementLine)
{
    const LerpVector3 way{{0, 0, 0}, {0, 1, 0}};
    for (const auto [rate, place] :
         {std::pair(-5.0f, -0.01744f), {-0.5f, -0.01744f}, {0.25f, 0.2101f}, {1.5f, 1.5863f}})
        EXPECT_NEAR(way.LerpUnclamped(rate).y, place, 1e-4f) << rate;
    EXPECT_EQ(way.Lerp(1.5f).y, 1);
}

TEST_F(LiveRulesTest, SpeedChangesDoNotAffectTurntableNotes)
{
    Option::Current().NoteSpeed = 9;
    Option::Current().TapTiming = 20;
    const auto& lanes = LiveConfig::Instance().Lanes();
    const SoflanTimeContainer clock{10, 30}, note{11, 30.5f};
    EXPECT_FLOAT_EQ(lanes[0]->GetRate(clock, note), 0.51f);
    EXPECT_FLOAT_EQ(lanes[3]->GetRate(clock, note), 0.26f);

    // The speed may be out of range when the save file is damaged. Notes must not move backwards then.
    Option::Current().NoteSpeed = 14;
    EXPECT_GT(lanes[3]->GetRate(clock, note), 0);
}

TEST_F(LiveRulesTest, ALanesTouchRangeIsAtLeastHalfItsNormalWidth)
{
    const Lane& middle = *LiveConfig::Instance().Lanes()[3];
    Option::Current().EvaluationRange = 0.3f;
    EXPECT_TRUE(middle.IsTarget({0.529f, 9}));
    EXPECT_FALSE(middle.IsTarget({0.53f, 0}));
}

TEST(NoteTimeManagerTest, ScrollTimeFollowsTheSpeedChangesOfAChart)
{
    NoteTimeManager map;
    for (const auto [tick, speed] :
         {std::pair(10.f, 2.f), {20.f, 0.f}, {25.f, -1.f}, {30.f, 1.f}, {35.f, 0.5f}, {38.f, 3.f}})
        map.Add(tick, speed);
    map.Trim();
    for (const auto [clock, scroll] :
         {std::pair(-0.2f, 0.f), {5.f, 5.f}, {15.f, 20.f}, {22.f, 30.f}, {27.f, 28.f}, {40.f, 35.f}})
        EXPECT_EQ(map.GetTime(clock), scroll) << clock;
    for (const auto [clock, halt] : {std::pair(26.f, 25.f), {25.f, 20.f}, {19.f, 0.f}})
        EXPECT_EQ(map.GetLastMinus(clock), halt) << clock;
}

TEST(SkillTimesTest, SkillsFireAtTheFiveMostEvenlySpacedTimes)
{
    const std::tuple<float, Times, Times> cases[]{
        {120, {}, {20, 40, 60, 80, 100}},
        {120, {25, 60}, {25, 42.5f, 60, 80, 100}},
        {70, {35}, {11.67f, 23.33f, 35, 46.67f, 58.33f}},
        {70, {1, 2, 3, 4, 5}, {1, 2, 3, 4, 5}},
        {130, {20, 41, 60, 62, 85, 110}, {20, 41, 62, 85, 110}},
        // Six times are proposed, but only five are needed. Whichever time is left out, one gap becomes twice as long
        // as the others. So no choice is better than another, and the first five times are taken.
        {70, {10, 20, 30, 40, 50, 60}, {10, 20, 30, 40, 50}},
    };
    for (const auto& [end, proposed, chosen] : cases)
        EXPECT_THAT(ChooseSkillTimes(0, end, proposed, 5), Pointwise(FloatNear(0.01f), chosen));
}

} // namespace
