#pragma once

// For tests: a component, and an object held by std::shared_ptr, whose coroutines record what happens to them (see
// Trace.h).

#include "engine/base/OnExit.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Completion.h"
#include "engine/tasks/Waits.h"
#include "engine/testing/EngineTest.h"
#include "engine/testing/Trace.h"

namespace Engine::TaskActors {

using namespace Trace;

struct Refusal : std::runtime_error {
    explicit Refusal(int code) : std::runtime_error("refused"), status(code) {}
    int status;
};

struct Model : std::enable_shared_from_this<Model> {
    ~Model() { Say("~Model"); }

    Task<int> SaveAsync()
    {
        const SayAtEnd sayAtEnd("save");
        co_await Delay(0.05f);
        Say("saved");
        co_return 2;
    }
};

class Actor : public Component {
public:
    // Starts three coroutines: "a" waits for "b", "b" waits for "c", and "c" waits for one frame.
    Task<> Nested() { return Calls(0); }

    Task<int> GivesNextFrame(int value)
    {
        co_await NextFrame();
        co_return value;
    }

    Task<> FailsAfter(int frames)
    {
        for (int frame = 0; frame < frames; ++frame)
            co_await NextFrame();
        throw Refusal(124);
    }

    Task<> Awaits(Task<> task, std::string name)
    {
        const SayAtEnd sayAtEnd(name);
        co_await std::move(task);
        Say(name + "!");
    }

    Task<> AwaitsNumber(Task<int> task, std::string name)
    {
        const SayAtEnd sayAtEnd(name);
        Say(name, co_await std::move(task));
    }

    Completion<int> answer{this};

private:
    Task<> Calls(int depth)
    {
        const std::string name(1, static_cast<char>('a' + depth));
        const SayAtEnd sayAtEnd(name);
        if (depth == 2)
            co_await NextFrame();
        else
            co_await Calls(depth + 1);
        Say(name + "!");
    }
};

} // namespace Engine::TaskActors
