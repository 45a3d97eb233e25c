#include "features/multi/picks/MultiDeadLineTimer.h"

#include "engine/motion/ClipPlayer.h"
#include "framework/popup/testing/PopupTest.h"
#include "shared/helpers/DateTimeHelper.h"

namespace {

using MultiDeadLineTimerTest = PopupTest;

TEST_F(MultiDeadLineTimerTest, TheAlarmAnimationStartsFiveSecondsBeforeTheDeadline)
{
    const Ref<Node> shown = Show("<Node><MultiDeadLineTimer/></Node>");
    shown->Find<MultiDeadLineTimer>()->Initialize(DateTimeHelper::Now().AddSeconds(6.5));
    const Ref<ClipPlayer> alarm = shown->Find<ClipPlayer>();
    StepSeconds(1.3f);
    EXPECT_FALSE(alarm->IsPlaying()) << "the alarm must not play six seconds before the deadline";
    StepSeconds(0.4f);
    EXPECT_TRUE(alarm->IsPlaying()) << "the alarm must play five seconds before the deadline";
}

} // namespace
