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

// The fixture of tests that run the engine: a fresh data folder and the stepped clock, at a fixed date.
// A logged error that the test does not take fails it. At its end the engine is shut down, as at the program's.
class EngineTest : public testing::Test {
public:
    // Noon of a Wednesday, with local time 8 hours ahead.
    static Date StartDate() { return Date(2025, 1, 15, 4); }

    static constexpr float DefaultTimeLimit = 30;

protected:
    EngineTest();
    ~EngineTest() override;

    // A fixture that has one of its own calls this one last.
    void TearDown() override;

    static void Step(int frames = 1) { Clock::Step(frames); }

    // As many frames as a Delay of that length takes at time scale 1.
    static void StepSeconds(float seconds);

    // Steps until the condition holds; not at all when it does already. After that many seconds of the stepped
    // clock it throws, which fails the test, and lists the co_awaits at which coroutines stand.
    static void StepUntil(const std::function<bool()>& condition, float timeLimit = DefaultTimeLimit);

    // The same with a limit in the machine's seconds, for what no frame waits for, such as the message of a stream.
    static void StepUntilArrived(const std::function<bool()>& condition, float realTimeLimit = 10);

    // Steps until the task has ended and gives its result. Throws its failure, and also when it was cancelled.
    template <class T> static T Await(Task<T> task, float timeLimit = DefaultTimeLimit)
    {
        StepUntil([&task] { return !task.IsRunning(); }, timeLimit);
        if (task.IsCancelled())
            throw std::runtime_error("The awaited task was cancelled");
        task.Result();
        if constexpr (!std::is_void_v<T>)
            return Detail::TaskAccess::Peek(task)->TakeValue();
    }

    // A component on a new node.
    template <class T, class... Arguments> static Ref<T> Make(Arguments&&... arguments)
    {
        return Node::New()->Add<T>(std::forward<Arguments>(arguments)...);
    }

    // The errors that were logged since the last call. Those that are taken do not fail the test.
    std::vector<std::string> TakeErrors();

    // Takes the logged errors that contain the text, and fails unless there is one.
    void ExpectError(std::string_view text);

private:
    std::mutex _errorsMutex;
    std::vector<std::string> _errors;
    Log::Sink _formerSink;
};

} // namespace Engine
