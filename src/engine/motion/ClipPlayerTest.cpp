#include "engine/motion/ClipPlayer.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Image.h"
#include "engine/layout/Layouts.h"
#include "engine/motion/TimelinePlayer.h"
#include "engine/scene/Operation.h"
#include "engine/testing/EngineTest.h"
#include "engine/testing/Trace.h"
#include "engine/text/Label.h"

namespace Engine {
namespace {

using namespace Trace;

constexpr float Close = 0.01f;

class Listener : public Component {
    Operation _say{this, "say", [](const std::string& word) { Say(word); }};
    Operation _count{this, "count", [](float number) { Say("n", static_cast<int>(number)); }};
    Operation _destroy{this, "destroy", [this] { Destroy(this); }};
};

class ClipPlayerTest : public EngineTest {
protected:
    ClipPlayerTest()
    {
        MotionFiles::Define("Sample", R"(<Clips>
            <Clip name="Slide">
              <Move target="box" x="0: 0, 1: 100"/>
              <Event at="0" call="say" value="first"/>
              <Event at="0.5" call="count" value="7"/>
              <Event at="1" call="say" value="last"/>
            </Clip>
            <Clip name="Stand" ends="hold" length="1"><Move target="box" x="0: 500" y="0: 40"/></Clip>
            <Clip name="Over" layer="1" ends="hold" length="1"><Move target="box" x="0: -100"/></Clip>
            <Clip name="Loop" ends="loop">
              <Move target="box" x="0: 0, 1: 100"/><Event at="1" call="say" value="round"/>
            </Clip>
            <Clip name="Swing" ends="swing">
              <Move target="box" x="0: 0, 1: 100"/>
              <Event at="0.5" call="say" value="middle"/><Event at="1" call="say" value="turn"/>
            </Clip>
            <Clip name="Pose"><Move target="box" x="0: 9"/></Clip>
            <Clip name="Looks">
              <Move alpha="0: 0, 1: 1"/>
              <Move target="inner/box" offset="0: 0 -40, 1: 0 0" color="0: #000, 1: #fff" fill="0: 0, 1: 1 InQuad"/>
              <Move target="words" text="0: one, 0.4: two words" active="0: yes, 0.6: no"/>
            </Clip>
            <Clip name="Broken"><Move target="nobody" x="0: 1"/><Move target="box" glow="0: 1" y="0: high, 1: low"/></Clip>
            <Clip name="Fatal"><Event at="0.1" call="destroy"/><Event at="0.1" call="say" value="never"/></Clip>
          </Clips>)");
        root = Instantiate(Layouts::Parse(R"(
            <ClipPlayer clips="Sample">
              <Node name="inner"><Image name="box" size="10 10" pos="0 300"/></Node>
              <Text name="words"/>
            </ClipPlayer>)"),
                           Node::New());
        root->Add<Listener>();
        player = root->Get<ClipPlayer>();
        box = root->AtPath("inner/box")->GetRect();
    }

    float X() const { return box->Position().x; }

    Ref<Node> root;
    Ref<ClipPlayer> player;
    Ref<Rect> box;
};

TEST_F(ClipPlayerTest, AFinishedClipKeepsItsLastPose)
{
    box->SetX(77);
    const Task<> finished = player->PlayToEnd();
    EXPECT_EQ(X(), 0);
    StepSeconds(0.25f);
    player->Play("Slide"); // the clip goes on and does not start again
    EXPECT_NEAR(X(), 25, Close);
    StepSeconds(0.75f);
    EXPECT_FALSE(player->IsPlaying());
    EXPECT_EQ(X(), 100);
    EXPECT_EQ(player->DefaultState()->time, 0);
    EXPECT_EQ(Heard(), "first n7 last");
    Step();
    EXPECT_TRUE(finished.IsDone());
}

TEST_F(ClipPlayerTest, AnEventFiresOncePerPassOfTheClip)
{
    player->Play("Slide");
    player->State("Slide")->time = 1;
    Step();
    EXPECT_EQ(X(), 100);
    EXPECT_EQ(Heard(), "");

    player->State("Slide")->speed = -1;
    player->State("Slide")->SetNormalizedTime(1);
    Await(player->PlayToEnd("Slide"));
    EXPECT_EQ(X(), 0);
    EXPECT_EQ(Heard(), "last n7 first");

    player->Play("Loop");
    StepSeconds(2.25f);
    EXPECT_NEAR(X(), 25, Close);
    EXPECT_EQ(Heard(), "round round");

    player->Play("Swing");
    StepSeconds(1.75f);
    EXPECT_NEAR(X(), 25, Close);
    EXPECT_EQ(Heard(), "middle turn middle");
}

TEST_F(ClipPlayerTest, SettingTheTimeMovesAClipWithSpeedZero)
{
    ClipState& slide = *player->State("Slide");
    slide.speed = 0;
    player->Play("Slide");
    slide.time = 1;
    Step(2);
    slide.time = 0.3f;
    Step();
    EXPECT_NEAR(X(), 30, Close);
    EXPECT_EQ(Heard(), "");
}

TEST_F(ClipPlayerTest, AClipOnAHigherLayerOverridesLowerClips)
{
    player->Play("Over");
    player->Play("Stand");
    EXPECT_EQ(box->Position(), Vector2(-100, 40));
    player->Stop("Over");

    player->CrossFade("Loop", 0.5f);
    StepSeconds(0.25f);
    EXPECT_NEAR(X(), (500 + 25) / 2.0f, Close);
    StepSeconds(0.25f);
    EXPECT_FALSE(player->IsPlaying("Stand"));
    EXPECT_NEAR(X(), 50, Close);
}

TEST_F(ClipPlayerTest, AClipWithoutLengthIsFinishedAtOnce)
{
    player->Play("Pose");
    EXPECT_EQ(X(), 9);
    EXPECT_FALSE(player->IsPlaying());
}

TEST_F(ClipPlayerTest, RestartsWhenItsNodeIsReactivated)
{
    player->SetDefaultClip("Loop");
    player->SetAutoPlay(true);
    for (int round = 0; round < 2; ++round) {
        root->SetActive(false);
        EXPECT_FALSE(player->IsPlaying());
        root->SetActive(true);
        StepSeconds(0.5f);
        EXPECT_NEAR(X(), 50, Close);
    }
}

TEST_F(ClipPlayerTest, AnimatesOpacityOffsetColourAndText)
{
    player->Play("Looks");
    StepSeconds(0.5f);
    const Ref<Image> image = box->GetNode()->Get<Image>();
    const Ref<Label> label = root->Find<Label>();
    EXPECT_NEAR(CanvasGroup::AlphaOf(*box->GetNode()), 0.5f, Close);
    EXPECT_NEAR(box->Position().y, 280, Close);
    EXPECT_NEAR(image->GetColor().g, 0.5f, Close);
    EXPECT_NEAR(image->FillAmount(), 0.25f, Close);
    EXPECT_EQ(label->Text(), "two words");
    EXPECT_TRUE(label->GetNode()->IsActive());

    player->Stop();
    Await(player->PlayToEnd("Looks"));
    EXPECT_EQ(box->Position().y, 300);
    EXPECT_FALSE(label->GetNode()->IsActive());
}

TEST_F(ClipPlayerTest, MissingTargetsAndClipsAreLoggedOnce)
{
    Await(player->PlayToEnd("Broken"));
    EXPECT_FALSE(player->Play("Unknown"));
    EXPECT_EQ(TakeErrors().size(), 4u);
    EXPECT_THROW(Instantiate(Layouts::Parse(R"(<ClipPlayer clips="Sample.Unknown"/>)"), root), LayoutError);
}

TEST_F(ClipPlayerTest, AnEventCanDestroyItsOwnPlayer)
{
    const Task<> finished = player->PlayToEnd("Fatal");
    StepSeconds(0.2f);
    EXPECT_TRUE(finished.IsCancelled());
    EXPECT_EQ(Heard(), "");
}

class TimelinePlayerTest : public ClipPlayerTest {
protected:
    TimelinePlayerTest()
    {
        MotionFiles::Define("Show", R"(<Clips>
            <Timeline name="Outer">
              <ClipTrack><Play at="1" clip="Sample.Slide" speed="2"/></ClipTrack>
              <ActivityTrack target="words"><On at="0.5" length="0.5"/><On at="2" length="1"/></ActivityTrack>
              <FadeTrack target="box"><Fade at="2" length="1" from="1" to="0"/></FadeTrack>
              <SignalTrack name="signals"><Signal at="0" call="say" value="start"/><Signal at="3" call="say" value="end"/></SignalTrack>
            </Timeline>
            <Timeline name="Round" length="1" loop="yes"><SignalTrack><Signal call="say" value="round"/></SignalTrack></Timeline>
          </Clips>)");
        timeline->SetTimeline("Show");
        timeline->OnStopped.Add(Owner::Program(), [] { Say("stopped"); });
    }

    bool AreWordsShown() const { return root->AtPath("words")->IsActive(); }
    float BoxAlpha() const { return box->GetNode()->Get<Image>()->Alpha(); }

    Ref<TimelinePlayer> timeline = root->Add<TimelinePlayer>();
};

TEST_F(TimelinePlayerTest, TracksPlayInParallelAndKeepTheirLastValues)
{
    const Task<> finished = timeline->PlayToEnd();
    EXPECT_FALSE(AreWordsShown());
    StepSeconds(0.75f);
    EXPECT_TRUE(AreWordsShown());
    StepSeconds(0.5f);
    EXPECT_NEAR(X(), 50, Close);
    EXPECT_FALSE(AreWordsShown());
    StepSeconds(1);
    EXPECT_NEAR(BoxAlpha(), 0.75f, Close);
    Await(finished);
    EXPECT_EQ(Heard(), "start first n7 last end stopped");
    EXPECT_TRUE(X() == 100 && BoxAlpha() == 0 && AreWordsShown());

    timeline->Play();
    EXPECT_EQ(X(), 0);
}

TEST_F(TimelinePlayerTest, JumpingToATimeSendsNoSignals)
{
    timeline->Play();
    timeline->Pause();
    timeline->SetTime(1.25f);
    const Task<> finished = timeline->Finished();
    Step(5);
    EXPECT_NEAR(X(), 50, Close);
    EXPECT_TRUE(finished.IsRunning());

    timeline->SetTime(timeline->Duration());
    timeline->Resume();
    Await(finished, 0.1f);
    EXPECT_EQ(BoxAlpha(), 0);
    EXPECT_EQ(Heard(), "stopped");
}

TEST_F(TimelinePlayerTest, ALoopingTimelinePlaysUntilStopped)
{
    timeline->Mute("signals");
    timeline->Play();
    Step(5);
    timeline->SetTimeline("Show.Round");
    timeline->Play();
    StepSeconds(2.5f);
    timeline->Stop();
    timeline->Stop();
    EXPECT_EQ(Heard(), "stopped round round round stopped");
    Await(timeline->Finished(), 0.02f);
}

} // namespace
} // namespace Engine
