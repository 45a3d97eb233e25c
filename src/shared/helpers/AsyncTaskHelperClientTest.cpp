#include "shared/helpers/AsyncTaskHelper.h"

#include "engine/testing/EngineTest.h"
#include "framework/AutoCancellationTokenSource.h"

namespace {

using testing::ElementsAre;

struct Fader : Component {};

class AsyncTaskHelperTest : public EngineTest {
protected:
    Task<> Run(float seconds, CancelToken token = {})
    {
        return AsyncTaskHelper::SetIntervalAsync(
            *_owner, seconds, [this](float step) { _steps.push_back(step); }, token);
    }

    Ref<Fader> _owner = Make<Fader>();
    std::vector<float> _steps;
};

TEST_F(AsyncTaskHelperTest, AnIntervalReportsItsProgressFromZeroToOneInGameTime)
{
    Clock::SetScale(0);
    const Task<> run = Run(0.04f);
    Step();
    Clock::SetScale(1);
    Await(run);
    EXPECT_THAT(_steps, testing::Pointwise(testing::FloatNear(0.001f), {0.0f, 0.0f, 0.4167f, 0.8333f, 1.0f}));
}

TEST_F(AsyncTaskHelperTest, AnIntervalWithoutDurationEndsImmediately)
{
    EXPECT_TRUE(Run(0).IsDone());
    EXPECT_TRUE(Run(-1).IsDone());
    EXPECT_THAT(_steps, ElementsAre(1, 1));
}

TEST_F(AsyncTaskHelperTest, ANewTokenEndsTheIntervalOfThePreviousTokenWithoutError)
{
    Orvel::AutoCancellationTokenSource source;
    const Task<> first = Run(0.01f, source.Token());
    const CancelToken second = source.Token();
    Await(first);
    EXPECT_FALSE(second.IsCancelled());

    source.Cancel();
    EXPECT_TRUE(Run(1, second).IsDone());
    EXPECT_THAT(_steps, ElementsAre(0));
}

TEST_F(AsyncTaskHelperTest, AnIntervalIsCancelledWhenItsOwnerIsDestroyed)
{
    const Task<> run = Run(1);
    Destroy(_owner);
    Step();
    EXPECT_TRUE(run.IsCancelled());
    EXPECT_THAT(_steps, ElementsAre(0));
}

} // namespace
