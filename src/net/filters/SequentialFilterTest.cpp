#include "net/filters/SequentialFilter.h"

#include "engine/testing/EngineTest.h"

namespace {

using testing::ElementsAre;

class SequentialFilterTest : public EngineTest {
protected:
    Task<> Send(std::string name, CallFilter::Next rest)
    {
        return _filter->SendAsync(std::make_shared<CallContext>(), [this, name, rest] {
            _admitted.push_back(name);
            return rest();
        });
    }

    std::shared_ptr<CallFilter> _filter = std::make_shared<SequentialFilter>();
    std::vector<std::string> _admitted;
};

TEST_F(SequentialFilterTest, TheNextCallWaitsUntilThePreviousHasEnded)
{
    const std::function<void(const Completion<>&)> endings[] = {
        [](const auto& reply) { reply.Complete(); },
        [](const auto& reply) { reply.Fail(std::make_exception_ptr(std::runtime_error("no"))); },
        [](const auto& reply) { reply.Cancel(); },
    };
    for (const auto& end : endings) {
        _admitted.clear();
        const Completion<> reply;
        const Task<> first = Send("first", [&] { return reply.Get(); });
        const Task<> second = Send("second", [] { return Task<>(); });
        EXPECT_THAT(_admitted, ElementsAre()) << "even the first call must wait for the next frame";
        Step(5);
        EXPECT_THAT(_admitted, ElementsAre("first"));

        end(reply);
        Step();
        EXPECT_TRUE(second.IsDone());
        if (first.IsFailed())
            EXPECT_THROW(first.Result(), std::runtime_error);
    }
}

TEST_F(SequentialFilterTest, CallsAreSentInTheirOriginalOrder)
{
    Send("first", [] { return Delay(0.1f); }).Forget();
    Send("second", [] { return Task<>(); }).Forget();
    Step(2);
    Await(Send("third", [] { return Task<>(); }));
    EXPECT_THAT(_admitted, ElementsAre("first", "second", "third"));
}

} // namespace
