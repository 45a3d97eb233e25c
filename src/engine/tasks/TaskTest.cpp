#include "engine/tasks/Workers.h"
#include "engine/tasks/testing/TaskActors.h"

#include <thread>

namespace Engine {
namespace {

using namespace TaskActors;
using testing::HasSubstr;

constexpr int VeryMany = 100'000;

class TaskTest : public EngineTest {
protected:
    Ref<Actor> actor = Make<Actor>();
};

TEST_F(TaskTest, ACallerResumesInTheFrameInWhichItsTaskEnds)
{
    const Task<> task = actor->Nested();
    EXPECT_TRUE(task.IsRunning());
    EXPECT_THAT(DescribeOpenWaits(), HasSubstr("Actor::Calls"));
    Step();
    EXPECT_EQ(Heard(), "c! ~c b! ~b a! ~a");
    EXPECT_TRUE(task.IsDone());
    EXPECT_EQ(DescribeOpenWaits(), "");
}

TEST_F(TaskTest, WaitersResumeInOrderWhenATaskEnds)
{
    const Task<int> task = actor->GivesNextFrame(3);
    actor->AwaitsNumber(task, "a").Forget();
    actor->AwaitsNumber(task, "b").Forget();
    Step();
    actor->AwaitsNumber(task, "c").Forget();
    EXPECT_EQ(Heard(), "a3 ~a b3 ~b c3 ~c");
}

Task<> Follow(Task<> before)
{
    co_await before;
}

TEST_F(TaskTest, ALongChainOfTasksCausesNoStackOverflow)
{
    for (const TaskStatus ending : {TaskStatus::Done, TaskStatus::Cancelled}) {
        const Completion<> start;
        Task<> last = start.Get();
        Task<> lastBeside;
        for (int link = 0; link < VeryMany / 2; ++link) {
            Task<> next = Follow(last);
            lastBeside = Follow(last);
            last = next;
        }
        ending == TaskStatus::Done ? start.Complete() : start.Cancel();
        EXPECT_EQ(last.Status(), ending);
        EXPECT_EQ(lastBeside.Status(), ending);
    }
}

Task<> AwaitEach(std::vector<Completion<>> answers)
{
    for (const Completion<>& answer : answers) {
        co_await Follow({});
        co_await answer.Get();
    }
}

TEST_F(TaskTest, ALongLoopOfWaitsCausesNoStackOverflow)
{
    std::vector<Completion<>> answers;
    for (int index = 0; index < VeryMany; ++index)
        answers.emplace_back();
    const Task<> task = AwaitEach(answers);
    for (const Completion<>& answer : answers)
        answer.Complete();
    EXPECT_TRUE(task.IsDone());
}

struct WithoutDefault {
    explicit WithoutDefault(int number) : value(number) {}
    int value;
};

Task<WithoutDefault> MakeOdd()
{
    co_await NextFrame();
    co_return WithoutDefault(4);
}

Task<std::unique_ptr<int>> MakeUnique()
{
    co_await NextFrame();
    co_return std::make_unique<int>(9);
}

Task<int> SumOddResults()
{
    auto kept = MakeUnique();
    const auto [odd, unique] = co_await WhenAll(MakeOdd(), MakeUnique(), NextFrame());
    const auto late = co_await std::move(kept);
    std::vector<Task<std::unique_ptr<int>>> tasks;
    tasks.push_back(MakeUnique());
    const auto list = co_await WhenAll(std::move(tasks));
    co_return odd.value + *unique + *late + *list.at(0);
}

TEST_F(TaskTest, AResultNeedsNeitherADefaultConstructorNorCopying)
{
    EXPECT_EQ(Await(SumOddResults()), 31);
}

Task<> SayText(Task<std::string> text)
{
    Say(co_await std::move(text));
}

TEST_F(TaskTest, CompletingTwiceKeepsTheFirstResult)
{
    const Completion<std::string> answer;
    SayText(answer.Get()).Forget();
    answer.Complete("first");
    answer.Complete("second");
    answer.Cancel();
    SayText(answer.Get()).Forget();
    EXPECT_EQ(Heard(), "first first");

    const Task<int> unanswered = Completion<int>().Get();
    EXPECT_TRUE(unanswered.IsCancelled());
}

TEST_F(TaskTest, AwaitingAnEmptyTaskThrows)
{
    EXPECT_THROW(Await(SayText({})), std::logic_error);
}

TEST_F(TaskTest, AFailureThatNobodyAwaitsIsLogged)
{
    actor->FailsAfter(0).Forget();
    EXPECT_EQ(TakeErrors().size(), 1u);
    actor->FailsAfter(1).Forget();
    Task<> kept = actor->FailsAfter(1);
    Step();
    EXPECT_EQ(TakeErrors().size(), 1u);
    kept = {};
    EXPECT_EQ(TakeErrors().size(), 1u);
}

Task<> InspectAll(Task<int> first, Task<> second, Task<> third)
{
    const auto outcome = co_await Outcome(WhenAll(std::move(first), std::move(second), std::move(third)));
    if (const auto* refusal = outcome.As<Refusal>())
        Say("refused", refusal->status);
    outcome.Rethrow();
    Say("never");
}

TEST_F(TaskTest, WhenAllThrowsTheErrorOfTheTaskThatFailsFirst)
{
    EXPECT_THROW(Await(InspectAll(actor->GivesNextFrame(1), actor->FailsAfter(2), actor->FailsAfter(4))), Refusal);
    EXPECT_EQ(Heard(), "refused124");
    EXPECT_TRUE(TakeErrors().empty());
    Step(2);
    ExpectError("refused");
}

TEST_F(TaskTest, WhenAllWithoutTasksEndsAtOnce)
{
    EXPECT_TRUE(WhenAll(std::vector<Task<>>()).IsDone());
    EXPECT_TRUE(WhenAll(std::vector<Task<int>>()).Result().empty());
}

TEST_F(TaskTest, RaceCancelsItsLosers)
{
    const Completion<> tap;
    const Task<int> race = Race(actor->Nested(), tap.Get());
    tap.Complete();
    EXPECT_EQ(Heard(), "~c ~b ~a");
    EXPECT_EQ(race.Result(), 1);
    EXPECT_THROW(Await(Race(actor->FailsAfter(1), Delay(1))), Refusal);
}

TEST_F(TaskTest, RaceDoesNotCancelATaskThatOthersAwait)
{
    const Task<> wanted = Delay(0.1f);
    actor->Awaits(wanted, "other").Forget();
    EXPECT_EQ(Await(Race(wanted, std::make_shared<Model>()->SaveAsync(), NextFrame())), 2);
    Step(6);
    EXPECT_EQ(Heard(), "saved ~save ~Model other! ~other");
}

TEST_F(TaskTest, AConditionThatNobodyAwaitsIsNotTested)
{
    int asked = 0;
    EXPECT_EQ(Await(WhenAny(Until(Owner::Program(), [&] { return ++asked < 0; }), NextFrame())), 1);
    Step(3);
    EXPECT_EQ(asked, 1);
}

TEST_F(TaskTest, ADelayEndsAsSoonAsItsTimeHasPassed)
{
    for (const auto [seconds, frames] : {std::pair{-1.0f, 0}, {0.0f, 0}, {0.001f, 1}, {0.1f, 6}, {2.0f, 120}}) {
        const auto start = Clock::FrameNumber();
        Await(Delay(seconds));
        EXPECT_EQ(Clock::FrameNumber() - start, frames) << seconds;
    }
}

TEST_F(TaskTest, OnlyRealTimeDelaysRunInAPausedGame)
{
    Clock::SetScale(0);
    const Task<> game = Delay(0.01f);
    Await(Delay(0.5f, TimeBase::Real));
    EXPECT_TRUE(game.IsRunning());
}

TEST_F(TaskTest, UntilTakesAFrameEvenIfItsConditionIsAlreadyTrue)
{
    const Task<> task = Until(Owner::Program(), [] { return true; });
    EXPECT_TRUE(task.IsRunning());
    Step();
    EXPECT_TRUE(task.IsDone());
    EXPECT_THROW(Await(Until(Owner::Program(), []() -> bool { throw Refusal(1); })), Refusal);
}

Task<> SayFrames()
{
    co_await NextFrame();
    Say("next", Clock::FrameNumber());
    for (int round = 0; round < 2; ++round) {
        co_await EndOfFrame();
        Say("end", Clock::FrameNumber());
    }
}

TEST_F(TaskTest, EndOfFrameResumesInTheSameFrame)
{
    Await(SayFrames());
    EXPECT_EQ(Heard(), "next1 end1 end2");
}

TEST_F(TaskTest, ATaskOfASharedObjectFailsWithoutASharedPointer)
{
    Model model;
    EXPECT_THROW(model.SaveAsync().Forget(), std::bad_weak_ptr);
}

Task<> ThrowPastAGuard(Completion<> signal)
{
    const OnExit guard([signal] { signal.Complete(); });
    co_await NextFrame();
    throw Refusal(1);
}

Task<> CatchOwnError(Task<> signal)
{
    co_await signal;
    try {
        throw Refusal(2);
    } catch (const Refusal& refusal) {
        Say("caught", refusal.status);
    }
    co_await NextFrame();
    Say("on");
}

TEST_F(TaskTest, ACoroutineResumedDuringAnExceptionCanCatchItsOwnErrors)
{
    const Completion<> signal;
    CatchOwnError(signal.Get()).Forget();
    EXPECT_THROW(Await(ThrowPastAGuard(signal)), Refusal);
    Step();
    EXPECT_EQ(Heard(), "caught2 on");
}

TEST_F(TaskTest, ResultsFromWorkerThreadsArriveInTheOrderOfTheCalls)
{
    for (const int milliseconds : {20, 0, 5}) {
        const auto work = [milliseconds] {
            std::this_thread::sleep_for(std::chrono::milliseconds(milliseconds));
            return milliseconds;
        };
        actor->AwaitsNumber(OnWorker(work), "w").Forget();
    }
    Step();
    EXPECT_EQ(Heard(), "w20 ~w w0 ~w w5 ~w");
}

TEST_F(TaskTest, AWorkerThreadsExceptionReachesTheMainThread)
{
    std::thread::id freedOn;
    std::shared_ptr<void> capture(nullptr, [&](void*) { freedOn = std::this_thread::get_id(); });
    EXPECT_THROW(Await(OnWorker([capture = std::move(capture)] { throw Refusal(1); })), Refusal);
    EXPECT_EQ(freedOn, std::this_thread::get_id());
}

} // namespace
} // namespace Engine
