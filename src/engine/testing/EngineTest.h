#pragma once

#include "core/Log.h"
#include "engine/app/Clock.h"
#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

#include <functional>
#include <mutex>
#include <string>
#include <vector>

#include <gtest/gtest.h>

namespace Engine {

// The fixture for tests that run the engine. Each test has an empty data folder of its own, and a clock that starts at
// a fixed date and only moves when the test steps it.
//
// A test fails when an error is logged, unless it takes the error by TakeErrors() or ExpectError(). After the test, the
// engine is shut down as at the end of the program.
class EngineTest : public testing::Test {
public:
    // The UTC date at which each test starts. In local time, which is 8 hours ahead, this is noon on a Wednesday.
    static Date StartDate() { return Date(2025, 1, 15, 4); }

    static constexpr float DefaultTimeLimit = 30;

protected:
    EngineTest();
    ~EngineTest() override;

    // A derived fixture that overrides this must call EngineTest::TearDown() at the end of its own function.
    void TearDown() override;

    static void Step(int frames = 1) { Clock::Step(frames); }

    // Steps as many frames as a Delay() of this length takes at time scale 1.
    static void StepSeconds(float seconds);

    // Steps until the condition holds, and not at all when it already does. After `timeLimit` seconds of the stepped
    // clock it throws, which fails the test. The error lists the co_awaits at which coroutines are waiting.
    static void StepUntil(const std::function<bool()>& condition, float timeLimit = DefaultTimeLimit);

    // Like StepUntil(), but with a limit in seconds of real time. For events that do not depend on the stepped clock,
    // such as a message from a server.
    static void StepUntilArrived(const std::function<bool()>& condition, float realTimeLimit = 10);

    // Steps until the task has ended, and returns its result. Throws when the task has failed or was cancelled.
    template <class T> static T Await(Task<T> task, float timeLimit = DefaultTimeLimit)
    {
        StepUntil([&task] { return !task.IsRunning(); }, timeLimit);
        if (task.IsCancelled())
            throw std::runtime_error("The awaited task was cancelled");
        task.Result();
        if constexpr (!std::is_void_v<T>)
            return Detail::TaskAccess::Peek(task)->TakeValue();
    }

    template <class T, class... Arguments> static Ref<T> Make(Arguments&&... arguments)
    {
        return Node::New()->Add<T>(std::forward<Arguments>(arguments)...);
    }

    // Returns the errors that were logged since the last call. They no longer fail the test.
    std::vector<std::string> TakeErrors();

    // Takes the logged errors that contain the text. When there is none, the test fails.
    void ExpectError(std::string_view text);

private:
    std::mutex _errorsMutex;
    std::vector<std::string> _errors;
    Log::Sink _formerSink;
};

} // namespace Engine
