#include "features/club/stage/ClubCharacter.h"

#include "engine/layout/Layouts.h"
#include "engine/testing/EngineTest.h"

namespace {

using SDPose = ClubCharacter::SDPose;

class ClubCharacterTest : public EngineTest {
protected:
    const Ref<ClubCharacter> _dancer = Instantiate(Layouts::Load<ClubCharacter>("ClubCharacter"));
    const Ref<ClipPlayer> _clips = _dancer->GetNode()->Get<ClipPlayer>();
};

TEST_F(ClubCharacterTest, ADanceThatHasBegunComesEvenWhenItIsStopped)
{
    _dancer->PlayGood();
    StepSeconds(0.2f);
    _dancer->StopGood(SDPose::Bad);
    EXPECT_EQ(_dancer->CurrentPose(), SDPose::Bad);

    StepSeconds(0.25f);
    EXPECT_EQ(_dancer->CurrentPose(), SDPose::Good);
    EXPECT_FALSE(_clips->IsPlaying("Good"));
    StepSeconds(0.42f);
    _dancer->PlayRhythm();
    _dancer->PlayTap();
    for (const char* clip : {"Idle", "Good", "Rhythm", "Jump"})
        EXPECT_TRUE(_clips->IsPlaying(clip)) << clip;
}

TEST_F(ClubCharacterTest, TheDanceSlowsDownToItsNextUprightPoint)
{
    _dancer->Play("Good");
    _dancer->FadeOutGood();
    float reached = 0;
    StepUntil([&] {
        reached = std::max(reached, _clips->State("Good")->NormalizedTime());
        return !_clips->IsPlaying("Good");
    });
    EXPECT_NEAR(reached, 0.2475f, 0.001f);
}

TEST_F(ClubCharacterTest, AFadeThatWasCutShortLeavesTheNextDanceAlone)
{
    _dancer->Play("Good");
    _dancer->FadeOutGood();
    StepSeconds(0.5f);
    _dancer->StopGood(SDPose::Normal);
    _dancer->PlayGood();
    StepSeconds(6);

    EXPECT_TRUE(_clips->IsPlaying("Good"));
    EXPECT_EQ(_clips->State("Good")->speed, 1);
}

TEST_F(ClubCharacterTest, AShortHoldNeverLoops)
{
    _dancer->PlayLong();
    StepSeconds(0.1f);
    _dancer->StopLong(true);
    StepSeconds(0.15f);

    EXPECT_FALSE(_clips->IsPlaying("Long_m"));
    EXPECT_TRUE(_clips->IsPlaying("Long_e"));
}

} // namespace
