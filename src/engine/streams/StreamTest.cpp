#include "engine/streams/Event.h"
#include "engine/streams/Property.h"
#include "engine/streams/Subject.h"
#include "engine/tasks/Waits.h"
#include "engine/testing/EngineTest.h"
#include "engine/testing/Trace.h"

namespace Engine {
namespace {

using namespace Trace;

auto Saying(std::string word)
{
    return [word](int value) { Say(word, value); };
}

class StreamTest : public EngineTest {
protected:
    Owner* const program = Owner::Program();
    std::optional<Owner> owner{std::in_place};
    Subject<int> numbers;
};

TEST_F(StreamTest, ANewSubscriberMissesTheValueBeingDelivered)
{
    Subscription ended;
    numbers.Subscribe(program, [&](int value) {
        Say("a", value);
        if (value == 1) {
            numbers.Subscribe(program, Saying("new"));
            ended.End();
            owner.reset();
        }
    });
    ended = numbers.Subscribe(program, Saying("ended"));
    numbers.Subscribe(&*owner, Saying("owned"));
    numbers.Subscribe(program, [] { throw std::runtime_error("oh"); });
    numbers.Subscribe(program, Saying("z"));
    numbers.Emit(1);
    numbers.Emit(2);
    EXPECT_EQ(Heard(), "a1 z1 a2 z2 new2");
    EXPECT_EQ(TakeErrors().size(), 2u);
}

TEST_F(StreamTest, AValueEmittedDuringADeliveryIsDeliveredAfterwards)
{
    numbers.Subscribe(program, [&](int value) {
        Say("a", value);
        if (value < 3)
            numbers.Emit(value + 1);
    });
    numbers.Subscribe(program, Saying("b"));
    numbers.Emit(1);
    EXPECT_EQ(Heard(), "a1 b1 a2 b2 a3 b3");
}

TEST_F(StreamTest, AValueEmittedDuringAReplayArrivesAfterTheReplay)
{
    ReplaySubject<int> messages;
    messages.Emit(1);
    messages.Emit(2);
    messages.Subscribe(program, [&](int value) {
        Say("a", value);
        if (value == 1)
            messages.Emit(3);
    });
    messages.Subscribe(program, Saying("b"));
    EXPECT_EQ(Heard(), "a1 a2 a3 b1 b2 b3");
}

TEST_F(StreamTest, IfOneSubscriberChangesAPropertyTheNextSeesOnlyTheNewValue)
{
    Property<int> level(0);
    int label = -1;
    level.Subscribe(program, [&](int value) {
        Say("a", value);
        level.Set(std::min(value, 10));
        label = value;
    });
    level.Subscribe(program, Saying("b"));
    EXPECT_EQ(Heard(), "a0 b0");
    level.Set(99);
    EXPECT_EQ(Heard(), "a99 a10 b10");
    EXPECT_EQ(label, 10);
}

TEST_F(StreamTest, SettingAPropertyToTheSameValueNotifiesNobody)
{
    Property<std::shared_ptr<int>> shared;
    int told = 0;
    shared.Subscribe(program, [&] { ++told; });
    const auto one = std::make_shared<int>(1);
    shared.Set(one);
    shared.Set(one);
    EXPECT_EQ(told, 2);
    shared.Notify();
    shared.Set(std::make_shared<int>(1));
    EXPECT_EQ(told, 4);
}

TEST_F(StreamTest, ANewSubscriberGetsThePropertysLatestValue)
{
    Property<int> value(0);
    value.Subscribe(program, [&](int now) {
        if (now == 1) {
            value.Set(2);
            value.Subscribe(program, Saying("new"));
        }
    });
    value.Subscribe(program, Saying("b"));
    value.Set(1);
    value.Set(3);
    EXPECT_EQ(Heard(), "b0 new2 b2 b3 new3");
}

TEST_F(StreamTest, APropertyMaySetItselfWithoutStackOverflow)
{
    Property<int> counter(0);
    counter.Subscribe(program, [&](int value) { counter.Set(std::min(value + 1, 100'000)); });
    EXPECT_EQ(counter.Get(), 100'000);
}

TEST_F(StreamTest, AStreamMayBeDestroyedDuringItsDelivery)
{
    auto subject = std::make_unique<Subject<>>();
    subject->Subscribe(program, [&] { subject.reset(); });
    subject->Subscribe(program, [] { Say("subject"); });
    subject->Emit();

    auto event = std::make_unique<Event<>>();
    event->Add(program, [&] { event.reset(); });
    event->Add(program, [] { Say("event"); });
    event->Invoke();

    auto property = std::make_unique<Property<int>>(0);
    property->Skip(1).Subscribe(program, [&] { property.reset(); });
    property->Skip(1).Subscribe(program, Saying("property"));
    property->Set(1);
    EXPECT_EQ(Heard(), "subject event property1");
}

TEST_F(StreamTest, SubscriptionsReleaseTheirCapturesWhenTheOwnerIsDestroyed)
{
    const auto captured = std::make_shared<int>(1);
    numbers.Subscribe(&*owner, [captured] {});
    numbers.Debounce(1).Where([captured] { return true; }).Subscribe(&*owner, [captured] {});
    numbers.Emit(1);
    owner.reset();
    EXPECT_EQ(captured.use_count(), 1);
}

TEST_F(StreamTest, RemoveAllKeepsListenersThatComeFromTheTemplate)
{
    Event<int> event;
    event.Add(program, [&] {
        Say("a");
        event.RemoveAll();
        event.Add(program, Saying("new"));
    });
    event.Add(program, Saying("b"));
    event.AddFromLayout(program, [] { Say("layout"); });
    event.Invoke(1);
    event.Invoke(2);
    EXPECT_EQ(Heard(), "a b1 layout layout new2");
}

TEST_F(StreamTest, NextWaitsForOneValueAndThenStopsListening)
{
    Event<int> event;
    const Task<int> fromEvent = event.Next(program);
    const Task<int> fromStream = numbers.Next(program);
    const Task<int> orphan = numbers.Next(&*owner);
    owner.reset();
    event.Invoke(4);
    numbers.Emit(5);
    EXPECT_EQ(fromEvent.Result(), 4);
    EXPECT_EQ(fromStream.Result(), 5);
    EXPECT_TRUE(orphan.IsCancelled());
    EXPECT_FALSE(event.HasListeners());

    const Task<> ofAnEventThatIsGone = Event<>().Next(program);
    EXPECT_TRUE(ofAnEventThatIsGone.IsCancelled());
}

TEST_F(StreamTest, EachSubscriptionHasItsOwnOperatorState)
{
    const auto differences = numbers.Pairwise().Select([](const auto& pair) { return pair.current - pair.previous; });
    const std::pair<Stream<int>, const char*> cases[] = {
        {numbers.Where([](int value) { return value % 2; }), "1 9"},
        {numbers.Where(), "1 4 9"},
        {numbers.Skip(2), "9"},
        {numbers.First(), "1"},
        {differences, "3 5"},
        {Merge(numbers.First(), numbers.Skip(1).Select(std::negate())), "1 -4 -9"},
    };
    for (const auto& [stream, expected] : cases) {
        for (int round = 0; round < 2; ++round) {
            const Subscription subscription = stream.Subscribe(program, Saying(""));
            for (const int value : {1, 4, 9})
                numbers.Emit(value);
            subscription.End();
            EXPECT_EQ(Heard(), expected);
        }
    }
}

TEST_F(StreamTest, RapidValuesAreMergedBySampleDebounceAndFrameBatch)
{
    numbers.Sample(0.1f).Subscribe(program, Saying("sample"));
    numbers.Debounce(0.1f).Subscribe(program, Saying("debounce"));
    numbers.FrameBatch().Subscribe(program, [](const auto& batch) { Say("batch", std::ssize(batch)); });
    numbers.Emit(1);
    numbers.Emit(2);
    Step(4);
    EXPECT_EQ(Heard(), "batch2");
    numbers.Emit(3);
    Step(5);
    EXPECT_EQ(Heard(), "batch1 sample3");
    Step();
    EXPECT_EQ(Heard(), "debounce3");
    Step(30);
    EXPECT_EQ(Heard(), "");
}

Task<> HandleSlowly(int value)
{
    Say("begin", value);
    co_await NextFrame();
    if (value == 1)
        throw std::runtime_error("first fails");
    Say("end", value);
}

TEST_F(StreamTest, InTurnHandlesEachValueOnlyWhenThePreviousIsDone)
{
    numbers.InTurn(&*owner, HandleSlowly);
    for (const int value : {1, 2, 3, 4})
        numbers.Emit(value);
    Step(2);
    EXPECT_EQ(Heard(), "begin1 begin2 end2 begin3");
    ExpectError("first fails");
    owner.reset();
    Step(3);
    EXPECT_EQ(Heard(), "end3");
}

TEST_F(StreamTest, WatchEmitsAValueOnlyWhenItChanges)
{
    int value = 1;
    Watch(&*owner, [&] { return value; }).Subscribe(program, Saying(""));
    Step(2);
    value = 2;
    Step(2);
    owner.reset();
    value = 3;
    Step(2);
    EXPECT_EQ(Heard(), "1 2");
}

TEST_F(StreamTest, ARepeatingTimerStopsWhenItsOwnerIsDestroyed)
{
    Every(&*owner, 0.05f, [] { Say("", Clock::FrameNumber()); }, Begin::Now);
    Step(7);
    owner.reset();
    Step(10);
    EXPECT_EQ(Heard(), "0 3 6");
    EXPECT_THROW(Every(program, 0, [] {}), std::invalid_argument);
}

} // namespace
} // namespace Engine
