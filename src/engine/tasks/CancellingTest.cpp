#include "engine/app/Application.h"
#include "engine/tasks/testing/TaskActors.h"

namespace Engine {
namespace {

using namespace TaskActors;

// Some coroutines in these tests are free functions whose first parameter is an Actor&. They are treated like member
// functions of that actor, so they are cancelled when the actor is destroyed.
class CancellingTest : public EngineTest {
protected:
    Ref<Actor> actor = Make<Actor>();
    Ref<Actor> other = Make<Actor>();
};

TEST_F(CancellingTest, DestroyingAComponentCancelsItsCoroutinesAtOnce)
{
    const Task<> task = actor->Nested();
    Destroy(actor);
    EXPECT_EQ(Heard(), "~c ~b ~a");
    EXPECT_TRUE(task.IsCancelled());
}

TEST_F(CancellingTest, CancellingACoroutineCancelsItsInnerCoroutines)
{
    actor->Nested().Cancel();
    EXPECT_EQ(Heard(), "~c ~b ~a");
    Await(actor->Nested());
}

TEST_F(CancellingTest, CancellingATokenCancelsAllCoroutinesThatDependOnIt)
{
    CancelSource source;
    actor->Awaits(other->Awaits(Delay(1, source.Token()), "inner"), "outer").Forget();
    const CancelToken former = source.Token();
    const CancelToken renewed = source.Renew();
    EXPECT_EQ(Heard(), "~inner ~outer");
    EXPECT_TRUE(Delay(1, former).IsCancelled());
    EXPECT_TRUE(Delay(1, renewed).IsRunning());
}

TEST_F(CancellingTest, ATaskWaitingForADestroyedObjectIsCancelled)
{
    actor->AwaitsNumber(other->answer.Get(), "answer").Forget();
    actor->Awaits(UntilDestroyed(other), "destroyed").Forget();
    actor->Awaits(Until(other.Get(), [] { return false; }), "until").Forget();
    Destroy(other);
    EXPECT_EQ(Heard(), "~answer ~until destroyed! ~destroyed");
    EXPECT_TRUE(UntilDestroyed(other).IsDone());
}

TEST_F(CancellingTest, ATaskOfASharedObjectRunsOnWhenItsCallerIsDestroyed)
{
    actor->AwaitsNumber(std::make_shared<Model>()->SaveAsync(), "flow").Forget();
    Destroy(actor);
    EXPECT_EQ(Heard(), "~flow");
    Step(3);
    EXPECT_EQ(Heard(), "saved ~save ~Model");
}

Task<> FinishNested(Actor& self)
{
    const SayAtEnd sayAtEnd("flow");
    co_await ToTheEnd(self.Nested());
    Say(self.IsAlive() ? "alive" : "gone");
    co_await NextFrame();
    Say("never");
}

TEST_F(CancellingTest, ToTheEndLetsATaskFinishAfterItsOwnerIsDestroyed)
{
    FinishNested(*actor).Forget();
    Destroy(actor);
    EXPECT_EQ(Heard(), "");
    Step(3);
    EXPECT_EQ(Heard(), "c! ~c b! ~b a! ~a gone ~flow");
}

Task<int> DestroyItself(Actor& self, bool waitsAfterwards)
{
    const SayAtEnd sayAtEnd("self");
    Destroy(&self);
    Say("after");
    if (waitsAfterwards)
        co_await NextFrame();
    co_return 5;
}

TEST_F(CancellingTest, ACoroutineThatDestroysItsOwnerRunsOnUntilItWaits)
{
    EXPECT_EQ(DestroyItself(*actor, false).Result(), 5);
    EXPECT_TRUE(DestroyItself(*other, true).IsCancelled());
    EXPECT_EQ(Heard(), "after ~self after ~self");
}

Task<> WaitWithGuard(Actor&, std::function<void()> onExit)
{
    const OnExit guard(onExit);
    co_await NextFrame();
}

TEST_F(CancellingTest, AnExitGuardMayDestroyTheComponentOfItsCoroutine)
{
    const Task<> task = WaitWithGuard(*actor, [this] { Destroy(actor); });
    actor->Nested().Forget();
    Step();
    EXPECT_EQ(Heard(), "~c ~b ~a");
    EXPECT_TRUE(task.IsDone());

    WaitWithGuard(*other, [this] { Destroy(other); }).Cancel();
    EXPECT_FALSE(other);
}

TEST_F(CancellingTest, AnExitGuardsErrorsAreLoggedUnlessItUsesADestroyedObject)
{
    WaitWithGuard(*actor, [this] { Say("", other->Id()); }).Forget();
    WaitWithGuard(*actor, [] { throw Refusal(1); }).Forget();
    Destroy(other);
    Destroy(actor);
    EXPECT_EQ(Heard(), "");
    ExpectError("refused");
}

TEST_F(CancellingTest, AnExitGuardCannotResumeCoroutinesThatAreBeingCancelled)
{
    actor->AwaitsNumber(actor->answer.Get(), "before").Forget();
    WaitWithGuard(*actor, [answer = actor->answer] { answer.Complete(1); }).Forget();
    actor->AwaitsNumber(actor->answer.Get(), "after").Forget();
    Destroy(actor);
    EXPECT_EQ(Heard(), "~before ~after");
}

Task<> CatchEverything(Actor&)
{
    try {
        co_await NextFrame();
    } catch (...) {
        Say("caught");
    }
    Say("on");
}

TEST_F(CancellingTest, ACatchBlockDoesNotCatchACancellation)
{
    CatchEverything(*actor).Forget();
    Destroy(actor);
    EXPECT_EQ(Heard(), "");
}

Task<> AwaitCatchingCancel(Actor&, Task<int> task)
{
    const std::optional<int> value = co_await CatchCancel(std::move(task));
    Say(value ? "done" : "cancelled");
}

TEST_F(CancellingTest, CatchCancelLetsACoroutineGoOnWhenItsTaskIsCancelled)
{
    AwaitCatchingCancel(*actor, DoneTask(1)).Forget();
    AwaitCatchingCancel(*actor, other->answer.Get()).Forget();
    Destroy(other);
    AwaitCatchingCancel(*actor, actor->answer.Get()).Forget();
    Destroy(actor);
    EXPECT_EQ(Heard(), "done cancelled");
}

TEST_F(CancellingTest, CoroutinesOutsideABranchResumeAfterAllOfItIsDestroyed)
{
    const Ref<Node> branch = Node::New();
    const Ref<Actor> first = Node::New("", branch)->Add<Actor>();
    const Ref<Actor> second = Node::New("", branch)->Add<Actor>();
    AwaitCatchingCancel(*actor, first->GivesNextFrame(1)).Forget();
    second->Awaits(NextFrame(), "second").Forget();
    Destroy(branch);
    EXPECT_EQ(Heard(), "~second cancelled");
}

TEST_F(CancellingTest, CancellingATaskKeepsTasksOfOtherBranchesRunning)
{
    const Ref<Actor> panel = Node::New("", actor->GetNode())->Add<Actor>();
    const Task<> show =
        actor->Awaits(WhenAll(panel->Awaits(Delay(0.1f), "panel"), other->Awaits(Delay(0.1f), "beside")), "show");
    show.Cancel();
    EXPECT_EQ(Heard(), "~panel ~show");
    Step(6);
    EXPECT_EQ(Heard(), "beside! ~beside");
}

Task<> DestroyAfter(Task<> task, Ref<Actor> victim)
{
    co_await task;
    Destroy(victim);
}

TEST_F(CancellingTest, AResumedCoroutineMayDestroyTheNextOneInTheQueue)
{
    const Task<> frame = NextFrame();
    DestroyAfter(frame, actor).Forget();
    actor->Awaits(frame, "same").Forget();
    DestroyAfter(NextFrame(), other).Forget();
    other->Awaits(NextFrame(), "own").Forget();
    Step();
    EXPECT_EQ(Heard(), "~same ~own");
}

TEST_F(CancellingTest, AConditionMayDestroyTheComponentThatWaitsForIt)
{
    const auto condition = [this, text = std::string(100, 'a')] {
        Destroy(actor);
        return text.size() == 100;
    };
    actor->Awaits(Until(actor.Get(), condition), "waiter").Forget();
    Step(2);
    EXPECT_EQ(Heard(), "~waiter");
}

TEST_F(CancellingTest, ADestroyedObjectCannotStartACoroutine)
{
    Actor* const gone = actor.Get();
    Destroy(actor);
    EXPECT_TRUE(gone->Nested().IsCancelled());
    EXPECT_EQ(Heard(), "~c ~b ~a");
    EXPECT_FALSE(Completion<>(gone).IsOpen());
    EXPECT_TRUE(Until(gone, [] { return true; }).IsCancelled());
}

Task<int> GiveUp()
{
    const SayAtEnd sayAtEnd("own");
    co_await CancelHere();
    co_return 1;
}

TEST_F(CancellingTest, ACoroutineCanEndItself)
{
    EXPECT_TRUE(GiveUp().IsCancelled());
    EXPECT_EQ(Heard(), "~own");
}

Task<> AwaitLater(Actor&, std::shared_ptr<Task<>> task)
{
    co_await NextFrame();
    co_await *task;
}

TEST_F(CancellingTest, TwoCoroutinesWaitingForEachOtherCanBeCancelled)
{
    const auto first = std::make_shared<Task<>>();
    const auto second = std::make_shared<Task<>>(AwaitLater(*actor, first));
    *first = AwaitLater(*actor, second);
    Step();
    // Starts a coroutine that waits in ToTheEnd(). As long as such a coroutine exists, cancelling any other coroutine
    // searches the coroutines that wait for it, those that wait for these, and so on. In this test, two coroutines wait
    // for each other, so the search must notice that it goes in a circle.
    FinishNested(*other).Forget();
    Destroy(actor);
    EXPECT_TRUE(first->IsCancelled());
    EXPECT_TRUE(second->IsCancelled());
}

Task<> Follow(Actor&, Task<> before)
{
    co_await before;
}

TEST_F(CancellingTest, CancellingALongChainCausesNoStackOverflow)
{
    Task<> last = NextFrame();
    for (int link = 0; link < 100'000; ++link)
        last = Follow(*actor, last);
    Destroy(actor);
    EXPECT_TRUE(last.IsCancelled());
}

Task<> LoopForever()
{
    const SayAtEnd sayAtEnd("loop");
    while (true)
        co_await NextFrame();
}

TEST_F(CancellingTest, TheProgramsEndCancelsEverything)
{
    LoopForever().Forget();
    std::make_shared<Model>()->SaveAsync().Forget();
    actor->Nested().Forget();
    Application::Shutdown();
    EXPECT_EQ(Heard(), "~c ~b ~a ~loop ~save ~Model");
    EXPECT_TRUE(NextFrame().IsCancelled());
}

// The first line lists types that a coroutine may take as arguments. With the types in the other two lines, a coroutine
// does not compile.
static_assert(Detail::OutlivesAWait<std::string> && Detail::OutlivesAWait<const Model*>);
static_assert(!Detail::OutlivesAWait<const std::string&> && !Detail::OutlivesAWait<std::string&&>);
static_assert(!Detail::OutlivesAWait<std::string_view> && !Detail::OutlivesAWait<Actor*>);

} // namespace
} // namespace Engine
