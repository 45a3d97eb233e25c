#pragma once

#include "engine/tasks/Completion.h"

#include <memory>
#include <type_traits>

namespace Engine {

namespace Detail {

// A job for a worker thread. It is created and destroyed on the main thread. Only Run() is called on a worker thread.
struct WorkerJob {
    virtual ~WorkerJob() = default;
    virtual void Run() = 0;
    virtual void FinishOnMainThread() = 0;

    std::exception_ptr error;
};

template <class Function, class T> class WorkerJobOf final : public WorkerJob {
public:
    explicit WorkerJobOf(Function function) : _function(std::move(function))
    {
        _state->Hold();
        _state->lifetime.Bind(*_state, Owner::Program(), {});
    }
    ~WorkerJobOf() override { _state->Release(); }

    Task<T> GetTask() const { return Task<T>(_state); }

    // Needs no lock for the value, because the main thread reads it only after FinishOnMainThread().
    void Run() override
    {
        if constexpr (std::is_void_v<T>)
            _function();
        else
            _state->value.emplace(_function());
    }

    void FinishOnMainThread() override
    {
        if (error)
            _state->Fail(error);
        else
            _state->End(TaskStatus::Done);
    }

private:
    struct State : TaskStateOf<T> {
        WaitLifetime lifetime;
    };

    Function _function;
    State* _state = new State;
};

void StartJob(std::unique_ptr<WorkerJob> job);

// Waits for the jobs that are running and drops those that have not begun.
void StopWorkers();

} // namespace Detail

// Runs the function on a worker thread. The task ends on the main thread, with what the function has returned or
// thrown. The function may use only what it has captured by value, because the game's objects belong to the main
// thread.
template <class Function> auto OnWorker(Function function)
{
    using Job = Detail::WorkerJobOf<Function, std::remove_cvref_t<std::invoke_result_t<Function&>>>;
    auto job = std::make_unique<Job>(std::move(function));
    auto task = job->GetTask();
    if (task.IsRunning())
        Detail::StartJob(std::move(job));
    return task;
}

} // namespace Engine
