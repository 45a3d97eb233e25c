#include "engine/app/Frame.h"

#include "core/Places.h"
#include "engine/app/Application.h"
#include "engine/app/LinkInbox.h"
#include "engine/app/Screen.h"
#include "engine/app/WorkQueue.h"
#include "engine/scene/Scenes.h"
#include "engine/streams/Subject.h"
#include "engine/tasks/Waits.h"
#include "engine/testing/EngineTest.h"
#include "engine/testing/Trace.h"

#include <thread>

namespace Engine {
namespace {

using namespace Trace;

class SayingUpdates : public Component {
public:
    std::function<void()> onUpdate = [] { Say("update"); };

private:
    void UpdateEarly() override { Say("early"); }
    void Update() override { onUpdate(); }
    void UpdateLate() override { Say("late"); }
};

class Ticking : public Component {
    void Update() override { Say("tick"); }
};

class TickingFirst : public Component {
    void Update() override { Say("first"); }
};
REGISTER_COMPONENT(TickingFirst).Order(-100);

Task<> SayAfter(Task<> task, std::string word)
{
    co_await task;
    Say(word);
}

class FrameTest : public EngineTest {
protected:
    Owner* const program = Owner::Program();
};

TEST_F(FrameTest, TheStepsOfAFrameRunInOrder)
{
    Make<SayingUpdates>();
    Step();
    Heard();

    Subject<> batched;
    batched.FrameBatch().Subscribe(program, [] { Say("batch"); });
    batched.Emit();
    SayAfter(EndOfFrame(), "end").Forget();
    SayAfter(NextFrame(), "task").Forget();
    After(program, 0.001f, [] { Say("timer"); });
    Frame::Hook(FrameStep::Draw, program, [] { Say("canvases"); });
    Frame::Hook(FrameStep::Draw, program, [] { Say("cameras"); }, Frame::First);
    Frame::Hook(FrameStep::Animation, program, [] { Say("clips"); });
    Frame::Hook(FrameStep::Collect, program, [] { Say("window"); });
    Application::OnLink.Add(program, [](const std::string& link) { Say(link); });
    Application::ReportLink("link");
    WorkQueue::Post([] { Say("queue"); });
    Step();
    EXPECT_EQ(Heard(), "window queue early link update timer task clips late batch cameras canvases end");
}

TEST_F(FrameTest, ANewComponentUpdatesFromTheNextFrame)
{
    const auto maker = Make<SayingUpdates>();
    maker->onUpdate = [maker] {
        Make<Ticking>();
        Make<TickingFirst>();
        maker->SetActive(false);
    };
    Step();
    EXPECT_EQ(Heard(), "");
    Step();
    EXPECT_EQ(Heard(), "first tick");
}

TEST_F(FrameTest, AnErrorInOneComponentDoesNotStopOthers)
{
    Make<SayingUpdates>()->onUpdate = [] { throw std::runtime_error("broken"); };
    Make<Ticking>();
    Step();
    EXPECT_EQ(Heard(), "tick late");
    ExpectError("broken");
}

TEST_F(FrameTest, TheTimeScaleDoesNotAffectRealTime)
{
    Step(30);
    LoadedScene::New("Home");
    Clock::SetScale(2);
    Clock::SetTargetRate(30);
    Step(15);
    EXPECT_NEAR(Clock::RealTime(), 1, 1e-9);
    EXPECT_NEAR(Clock::Time(), 1.5, 1e-9);
    EXPECT_NEAR(Clock::SceneTime(), 1, 1e-9);
    EXPECT_EQ(Clock::UtcNow(), StartDate().AddSeconds(1));
}

TEST(MachineClockTest, AFrameCountsAsATenthOfASecondAtMost)
{
    Frame::Run();
    EXPECT_FLOAT_EQ(Clock::RealDelta(), 1.0f / 60);
    std::this_thread::sleep_for(std::chrono::milliseconds(120));
    Frame::Run();
    EXPECT_FLOAT_EQ(Clock::RealDelta(), 0.1f);
    Application::ReportPaused(false);
    Frame::Run();
    EXPECT_FLOAT_EQ(Clock::RealDelta(), 1.0f / 60);
}

TEST_F(FrameTest, AbandonedBackgroundWorkDoesNotDelayFrames)
{
    WorkQueue::BeginWork();
    Step(); // would log an error after a minute if the frame still waited for the abandoned work
}

TEST_F(FrameTest, TheFocusIsReportedOnlyWhenItChanges)
{
    Application::OnFocus.Add(program, [](bool hasFocus) { Say("focus", hasFocus); });
    for (const bool hasFocus : {true, false, false, true})
        Application::ReportFocus(hasFocus);
    Application::IgnoreFocus();
    Application::ReportFocus(false);
    Step();
    EXPECT_EQ(Heard(), "focus0 focus1");
}

TEST_F(FrameTest, ALinkOpenedWhileTheGameRunsReachesTheRunningGame)
{
    const auto folder = Places::Data() / std::string(120, 'x'); // longer than the address of a socket can be
    std::filesystem::create_directories(folder);
    Application::OnLink.Add(program, [](const std::string& link) { Say(link); });
    {
        const LinkInbox inbox(folder);
        EXPECT_FALSE(LinkInbox(folder).IsListening());
        EXPECT_TRUE(LinkInbox::Send(folder, "yeli://scene/Home"));
        Step();
    }
    EXPECT_EQ(Heard(), "yeli://scene/Home");
    EXPECT_FALSE(LinkInbox::Send(folder, "yeli://scene/Home"));
    EXPECT_THROW(LinkInbox("/proc"), std::runtime_error)
        << "no socket can be created in /proc, and no other game listens there";
}

TEST_F(FrameTest, AScreenRotationTakesEffectAFewFramesLater)
{
    Screen::RequestOrientation(ScreenOrientation::Portrait);
    Step();
    EXPECT_EQ(Screen::Orientation(), ScreenOrientation::Landscape);
    Step(5);
    EXPECT_EQ(Screen::Size(), Vector2(1080, 1920));
}

} // namespace
} // namespace Engine
