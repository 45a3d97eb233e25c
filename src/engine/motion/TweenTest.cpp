#include "engine/canvas/Rect.h"
#include "engine/motion/Paths.h"
#include "engine/motion/Sequence.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"
#include "engine/testing/EngineTest.h"
#include "engine/testing/Trace.h"

namespace Engine {
namespace {

using namespace Trace;

constexpr float Close = 1e-3f;

auto Saying(std::string word)
{
    return [word] { Say(word); };
}

TEST(EaseTest, EasingsMatchKnownValues)
{
    const std::tuple<Ease, float, float> cases[] = {
        {Ease::Unset, 0.5f, 0.75f},         {Ease(1), 0.3f, 0.3f},        {Ease(2), 0.5f, 0.2929f},
        {Ease::InOutCubic, 0.75f, 0.9375f}, {Ease::OutExpo, 0.2f, 0.75f}, {Ease::OutBack, 0.5f, 1.0877f},
        {Ease::OutElastic, 0.15f, 1.3536f}, {Ease(30), 0.5f, 0.7656f},    {Ease::InOutBack, 0.25f, -0.0997f},
        {Ease(32), 1 / 3.0f, 1.0f},         {Ease(32), 2 / 3.0f, 0.0f},   {Ease(99), 0.5f, 0.75f},
    };
    for (const auto& [ease, fraction, expected] : cases)
        EXPECT_NEAR(Eased(ease, fraction), expected, Close) << EnumName(ease);
    for (const Ease ease : EnumValues<Ease>()) {
        EXPECT_NEAR(Eased(ease, 1e-5f), 0, 0.01f) << EnumName(ease);
        EXPECT_NEAR(Eased(ease, 1 - 1e-5f), 1, 0.01f) << EnumName(ease);
    }
}

TEST(CurveTest, CanBeReadFromTextAndUsedAsEasing)
{
    Curve curve;
    EXPECT_EQ(curve.Evaluate(0.25f), 0.25f);
    ParseSetting("0: 1, 1: 3, 2: 7 InQuad", curve);
    EXPECT_EQ(curve.Evaluate(-1), 1);
    EXPECT_EQ(curve.Evaluate(0.5f), 2);
    EXPECT_EQ(Easing(curve)(0.75f), 4);
    EXPECT_EQ(curve.Evaluate(9), 7);
    EXPECT_THROW(ParseSetting("1: 0, 0: 1", curve), FieldError);
}

class TweenTest : public EngineTest {
protected:
    Tween MoveTo(float x, float seconds, TweenOptions options = {})
    {
        return Animate(owner.Get(), Animated::X(rect), x, seconds, LinearUnlessEased(std::move(options)));
    }

    float X() const { return rect->Position().x; }

    Ref<Node> owner = Node::New();
    Ref<Rect> rect = Node::New()->GetRect();
};

TEST_F(TweenTest, TheStartValueIsReadAfterTheDelay)
{
    const Tween tween = MoveTo(0.7f, 1, {.delay = 0.5f, .onDone = [this] { Say(X() == 0.7f ? "exact" : "off"); }});
    StepSeconds(0.25f);
    rect->SetX(100.7f);
    StepSeconds(0.75f);
    EXPECT_NEAR(X(), 50.7f, Close);
    Step(29);
    EXPECT_TRUE(tween.IsRunning());
    Step();
    EXPECT_TRUE(tween.IsDone());
    EXPECT_EQ(Heard(), "exact");
}

TEST_F(TweenTest, AnAnimationOfZeroSecondsIsDoneAtOnce)
{
    EXPECT_TRUE(MoveTo(5, 0, {.loops = TweenOptions::Endless, .onDone = Saying("done")}).IsDone());
    EXPECT_EQ(X(), 5);
    EXPECT_EQ(Heard(), "done");
}

TEST_F(TweenTest, SkippingOrStoppingRunsNoFurtherCallbacks)
{
    struct Case {
        std::function<void(const Tween&, CancelSource&)> end;
        OnCancel onCancel;
        float x;
        const char* steps;
        TaskStatus status;
    };
    const auto cancel = [](auto&, CancelSource& source) { source.Cancel(); };
    const Case cases[] = {
        {[](auto& tween, auto&) { tween.Complete(); }, OnCancel::Stop, 100, "call done", TaskStatus::Done},
        {[](auto& tween, auto&) { tween.SkipToEnd(); }, OnCancel::Stop, 100, "", TaskStatus::Done},
        {[](auto& tween, auto&) { tween.Stop(); }, OnCancel::Stop, 50, "", TaskStatus::Cancelled},
        {cancel, OnCancel::Stop, 50, "", TaskStatus::Cancelled},
        {cancel, OnCancel::Complete, 100, "call done", TaskStatus::Done},
        {[this](auto&, auto&) { Destroy(owner); }, OnCancel::Stop, 50, "", TaskStatus::Cancelled},
    };
    for (const Case& each : cases) {
        rect->SetX(0);
        CancelSource source;
        const Tween tween =
            Sequence()
                .Append(Animated::X(rect), 100, 1, {.ease = Ease::Linear})
                .Call(Saying("call"))
                .Play(owner.Get(), {.onDone = Saying("done"), .token = source.Token(), .onCancel = each.onCancel});
        StepSeconds(0.5f);
        each.end(tween, source);
        EXPECT_EQ(tween.Status(), each.status);
        tween.Complete();
        StepSeconds(1);
        EXPECT_NEAR(X(), each.x, Close);
        EXPECT_EQ(Heard(), each.steps);
    }
}

TEST_F(TweenTest, AnAnimationIsCancelledWhenItsTargetIsDestroyed)
{
    const auto captured = std::make_shared<int>();
    const Tween tween = MoveTo(1, 1, {.onDone = [captured] {}});
    Destroy(rect);
    EXPECT_TRUE(tween.IsCancelled());
    EXPECT_EQ(captured.use_count(), 1);
    EXPECT_TRUE(MoveTo(1, 1).IsCancelled());
}

TEST_F(TweenTest, LoopsRestartFromTheBeginningOrSwingBack)
{
    const Tween endless = MoveTo(100, 1, {.loops = TweenOptions::Endless});
    StepSeconds(2.25f);
    EXPECT_NEAR(X(), 25, Close);
    endless.Complete();
    EXPECT_EQ(X(), 100);

    const Tween swinging = MoveTo(0, 1, {.loops = 2, .swing = true});
    StepSeconds(1.25f);
    EXPECT_NEAR(X(), 25, Close);
    Await(swinging);
    EXPECT_EQ(X(), 100);
}

TEST_F(TweenTest, OnlyRealTimeAnimationsRunInAPausedGame)
{
    Clock::SetScale(0);
    const Tween standing = MoveTo(-100, 0.1f);
    MoveTo(60, 1, {.timeBase = TimeBase::Real});
    Step(30);
    EXPECT_NEAR(X(), 30, Close);
    EXPECT_TRUE(standing.IsRunning());
}

Task<> SlideAndSay(Rect& rect)
{
    co_await Animate(&rect, Animated::X(&rect), 100, 0.1f, {.onDone = Saying("done")});
    Say("on");
}

TEST_F(TweenTest, CancellingTheWaitingCoroutineCancelsTheAnimation)
{
    SlideAndSay(*rect).Cancel();
    StepSeconds(1);
    EXPECT_EQ(X(), 0);
    Await(SlideAndSay(*rect));
    EXPECT_EQ(Heard(), "done on");

    const Tween loser = MoveTo(0, 1);
    Await(Race(loser, NextFrame()));
    EXPECT_TRUE(loser.IsCancelled());
}

TEST_F(TweenTest, ASequencePlaysEachPartAtItsTime)
{
    const TweenOptions linear{.ease = Ease::Linear};
    int count = 0;
    const Tween tween = Sequence()
                            .Append(Animated::X(rect), 100, 1, linear)
                            .Wait(1)
                            .Append(Animated::X(rect), 300, 1, linear)
                            .Join(Animated::Y(rect), 40, 2, linear)
                            .Insert(-1, Animated::Variable(count), 8, 2, linear)
                            .CallAt(1.5f, Saying("call"))
                            .Play(owner.Get());
    StepSeconds(0.5f);
    EXPECT_EQ(count, 6);
    StepSeconds(2);
    EXPECT_NEAR(X(), 200, Close);
    EXPECT_NEAR(rect->Position().y, 10, Close);
    EXPECT_EQ(Heard(), "call");
    StepSeconds(1.5f);
    EXPECT_TRUE(tween.IsDone());
}

TEST_F(TweenTest, ALoopingSequenceRestartsFromItsFirstValues)
{
    const TweenOptions linear{.ease = Ease::Linear};
    Sequence()
        .Call(Saying("first"))
        .Append(Animated::X(rect), 100, 0.5f, linear)
        .Append(Animated::X(rect), 500, 0.5f, linear)
        .Call(Saying("last"))
        .Play(owner.Get(), {.loops = 2});
    StepSeconds(1.25f);
    EXPECT_NEAR(X(), 50, Close);
    StepSeconds(1);
    EXPECT_EQ(Heard(), "first last first last");
}

TEST_F(TweenTest, ACallbackMayEndItsOwnSequence)
{
    Tween tween;
    tween = Sequence().Call([&] { tween.Complete(); }).Wait(1).Call(Saying("once")).Play(owner.Get());
    Step();
    EXPECT_TRUE(tween.IsDone());
    Sequence().Wait(0.01f).Call([this] { Destroy(owner); }).Call(Saying("never")).Play(owner.Get());
    Step(2);
    EXPECT_EQ(Heard(), "once");
}

TEST_F(TweenTest, AShakeKeepsWithinItsStrengthAndEndsWhereItBegan)
{
    rect->SetLocalPosition({5, 6, 0});
    const Tween tween = Animate(owner.Get(), Shake(Animated::LocalPosition(rect), {{20, 0, 0}, 1}));
    float furthest = 0;
    for (; tween.IsRunning(); Step()) {
        furthest = std::max(furthest, std::abs(rect->LocalPosition().x - 5));
        EXPECT_EQ(rect->LocalPosition().y, 6);
    }
    EXPECT_TRUE(furthest > 2 && furthest <= 20) << furthest;
    EXPECT_EQ(rect->LocalPosition(), Vector3(5, 6, 0));
}

TEST_F(TweenTest, AJumpHopsStraightToItsTarget)
{
    Animate(owner.Get(), Jump(Animated::LocalPosition(rect), {100, 40, 0}, 120, 2, 1));
    StepSeconds(0.25f);
    EXPECT_NEAR(Distance(rect->LocalPosition(), {25, 130, 0}), 0, Close);
    StepSeconds(0.75f);
    EXPECT_EQ(rect->LocalPosition(), Vector3(100, 40, 0));
}

} // namespace
} // namespace Engine
