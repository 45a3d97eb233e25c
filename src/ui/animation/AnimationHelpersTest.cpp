#include "assets/sound/testing/HeardSounds.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/testing/EngineTest.h"
#include "ui/animation/AnimationEventReceiver.h"
#include "ui/animation/AnimationExtensions.h"
#include "ui/animation/AnimationLayerConfig.h"
#include "ui/animation/AnimationSequencer.h"

namespace {

constexpr float Close = 0.05f;

class AnimationHelpersTest : public EngineTest {
protected:
    AnimationHelpersTest()
    {
        MotionFiles::Define("Sample", R"(<Clips>
            <Clip name="First"><Move x="0: 10, 1: 110"/></Clip>
            <Clip name="Second" layer="3"><Move x="0: 200, 0.1: 300"/></Clip>
            <Clip name="Loop" ends="loop"><Move x="0: 0, 4: 400"/></Clip>
            <Clip name="Events">
              <Event at="0.1" call="Invoke" value="boom"/>
              <Event at="0.1" call="PlaySE" value="OK"/>
              <Event at="0.2" call="SetDisable"/>
            </Clip>
          </Clips>)");
    }

    static Ref<ClipPlayer> Build(const std::string& attributes, const std::string& helper = {})
    {
        const std::string layout =
            "<ClipPlayer size=\"1 1\" " + attributes + "><with>" + helper + "</with></ClipPlayer>";
        return Instantiate(Layouts::Parse<ClipPlayer>(layout), Node::New());
    }

    static float X(Ref<ClipPlayer> animation) { return animation->GetRect()->Position().x; }
};

TEST_F(AnimationHelpersTest, ASequencerPlaysOneClipPerCall)
{
    const auto animation = Build(R"(clips="Sample.First Sample.Second" autoPlay="yes")", "<AnimationSequencer/>");
    const auto sequencer = animation->GetNode()->Get<AnimationSequencer>();
    EXPECT_FALSE(animation->IsPlaying());
    for (const float end : {110, 300}) {
        Await(sequencer->PlayAsync());
        EXPECT_EQ(X(animation), end);
    }
    EXPECT_TRUE(sequencer->PlayAsync().IsDone());
    EXPECT_FALSE(sequencer->Play(-1));
    EXPECT_TRUE(sequencer->Play(0));
    EXPECT_EQ(X(animation), 10);
}

TEST_F(AnimationHelpersTest, AClipsEventsCanPlaySoundsAndDisableItsNode)
{
    HeardSounds sounds;
    const auto animation = Build(R"(clips="Sample.Events" autoPlay="yes")", "<AnimationEventReceiver/>");
    EXPECT_EQ(Await(animation->GetNode()->Get<AnimationEventReceiver>()->OnTrigger().Next(Owner::Program())), "boom");
    EXPECT_THAT(sounds.Take(), testing::ElementsAre(OutgameSE::OK));
    StepSeconds(0.2f);
    EXPECT_FALSE(animation->GetNode()->IsActive());
}

TEST_F(AnimationHelpersTest, AFinishedEffectIsHidden)
{
    const auto animation = Build(R"(clips="Sample.First" autoPlay="yes")", "<AnimationFinishWaiter/>");
    StepSeconds(0.9f);
    EXPECT_TRUE(animation->GetNode()->IsActive());
    StepSeconds(0.2f);
    EXPECT_FALSE(animation->GetNode()->IsActive());
}

TEST_F(AnimationHelpersTest, AnInitializedAnimationRestsInItsFirstPose)
{
    const auto animation = Build(R"(clips="Sample.First")", "<AnimationInitializer/>");
    Step(10);
    EXPECT_EQ(X(animation), 10);
}

TEST_F(AnimationHelpersTest, SynchronizedLoopsStayInStep)
{
    const std::string loop = R"(clips="Sample.Loop" autoPlay="yes")";
    const auto early = Build(loop, "<AnimationSynchronizer/>");
    const auto kept = Build(loop, "<AnimationTimeKeeper/>");
    StepSeconds(2.5f);
    kept->SetActive(false);
    const auto late = Build(loop, "<AnimationSynchronizer/>");
    StepSeconds(1);
    EXPECT_EQ(X(late), X(early));
    kept->SetActive(true);
    StepSeconds(0.5f);
    EXPECT_NEAR(X(kept), 300, Close);
}

TEST_F(AnimationHelpersTest, RewindingAFinishedAnimationShowsItsFirstPose)
{
    const auto animation = Build(R"(clips="Sample")");
    AnimationExtensions::SetClipIndex(animation, 1);
    AnimationExtensions::SetClipIndex(animation, 5);
    Await(animation->PlayToEnd());
    AnimationExtensions::RewindAndStop(animation);
    EXPECT_EQ(X(animation), 200);
    EXPECT_FALSE(animation->IsPlaying());
}

TEST_F(AnimationHelpersTest, ALayerConfigPutsUnlistedClipsOnLayerZero)
{
    Layouts::Define("Layers", R"(<AnimationLayerConfig>
        <AnimationLayerConfigData id="_data" Clip="Sample.Loop" Layer="2"/>
        <AnimationLayerConfigData id="_data" Clip="Sample.Loop" Layer="5"/>
      </AnimationLayerConfig>)");
    const auto animation = Build(R"(clips="Sample")");
    Layouts::LoadData<AnimationLayerConfig>("Layers")->Apply(animation);
    EXPECT_EQ(animation->State("Loop")->layer, 2);
    EXPECT_EQ(animation->State("Second")->layer, 0);
}

TEST_F(AnimationHelpersTest, ARotationConstraintRoundsItsTargetsAngleToSteps)
{
    const Ref<Node> root = Instantiate(Layouts::Parse(R"(<Node>
        <DORotator name="spinning" turn="10" _duration="2"/>
        <Node name="dial"/>
        <RotationStepConstraint name="hand" _target="@dial" _step="0 0 30" _offset="0 0 1"/>
      </Node>)"),
                                       Node::New());
    Step();
    StepSeconds(2.5f);
    EXPECT_NEAR(root->AtPath("spinning")->GetRect()->Turn(), 100, Close);

    for (const auto [dial, hand] : {std::pair{44.0f, 31.0f}, {45, 61}, {75, 61}}) {
        root->AtPath("dial")->GetRect()->SetTurn(dial);
        Step();
        EXPECT_EQ(root->AtPath("hand")->GetRect()->Turn(), hand);
    }
}

} // namespace
