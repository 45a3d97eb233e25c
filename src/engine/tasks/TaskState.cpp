#include "engine/tasks/TaskState.h"

#include "core/Log.h"
#include "engine/tasks/Coroutine.h"
#include "engine/tasks/Task.h"

#include <new>
#include <stdexcept>

namespace Engine::Detail {

namespace {

struct FreeBlock {
    FreeBlock* next;
};

constexpr std::size_t BlockStep = 64;
constexpr std::size_t SizeClassCount = 32;
constinit FreeBlock* freeBlocks[SizeClassCount] = {};

constexpr std::size_t SizeClass(std::size_t size)
{
    return (size + BlockStep - 1) / BlockStep;
}

// With the address sanitizer, memory is not reused, because that would hide accesses to destroyed objects.
constexpr bool IsPooled(std::size_t size)
{
    return !__has_feature(address_sanitizer) && SizeClass(size) < SizeClassCount;
}

} // namespace

void* Pooled::operator new(std::size_t size)
{
    if (!IsPooled(size))
        return ::operator new(size);
    FreeBlock*& first = freeBlocks[SizeClass(size)];
    if (!first)
        return ::operator new(SizeClass(size) * BlockStep);
    return std::exchange(first, first->next);
}

void Pooled::operator delete(void* memory, std::size_t size) noexcept
{
    if (!IsPooled(size))
        return ::operator delete(memory);
    FreeBlock*& first = freeBlocks[SizeClass(size)];
    first = new (memory) FreeBlock{first};
}

constinit ResumeLoop* ResumeLoop::_current = nullptr;

ResumeLoop::ResumeLoop(Kind kind) noexcept : _outer(std::exchange(_current, this)), _kind(kind) {}

ResumeLoop::~ResumeLoop()
{
    _kind = DepthFirst;
    while (_due.IsLinked()) {
        auto& waiter = static_cast<Waiter&>(*_due.next);
        waiter.Unlink();
        waiter.wake(waiter);
    }
    _current = _outer;
}

void ResumeLoop::Schedule(Link& waiters)
{
    if (!_current) {
        ResumeLoop loop;
        waiters.MoveAllBefore(loop._due);
        return;
    }
    waiters.MoveAllBefore(_current->_kind == Collecting ? _current->_due : *_current->_due.next);
}

void TaskState::Cancel()
{
    if (runner && !runner->sharedObject)
        runner->Cancel();
}

void TaskState::CancelAlong(const Owner* owner)
{
    if (owner && runner && runner->owner && runner->owner->IsWithin(*owner))
        runner->Cancel();
}

void TaskState::End(TaskStatus ending)
{
    Hold();
    {
        ResumeLoop loop;
        EndInLoop(ending);
    }
    Release();
}

void TaskState::Fail(std::exception_ptr failure)
{
    if (!IsRunning())
        return;
    error = std::move(failure);
    End(TaskStatus::Failed);
}

void TaskState::EndInLoop(TaskStatus ending)
{
    if (!IsRunning())
        return;
    status = ending;
    ReportUnseenFailure();
    if (waiters.IsLinked())
        ResumeLoop::Schedule(waiters);
}

void TaskState::RethrowFailure()
{
    if (status != TaskStatus::Failed)
        return;
    isErrorSeen = true;
    std::rethrow_exception(error);
}

void TaskState::Release() noexcept
{
    if (--holds == 0)
        delete this;
}

void TaskState::AddHandle()
{
    ++handles;
    Hold();
}

void TaskState::DropHandle() noexcept
{
    --handles;
    ReportUnseenFailure();
    Release();
}

void TaskState::ReportUnseenFailure() noexcept
{
    if (status != TaskStatus::Failed || handles != 0 || std::exchange(isErrorSeen, true))
        return;
    Log::Report(error);
    if (isForgotten)
        RunGuarded([this] { OnForgottenFailure(error); });
}

TaskState* NewEndedState(TaskStatus ending)
{
    auto* state = new TaskStateOf<void>;
    state->status = ending;
    state->AddHandle();
    return state;
}

TaskState* NewEmptyResultState()
{
    TaskState* state = NewEndedState(TaskStatus::Failed);
    state->error = std::make_exception_ptr(std::logic_error("An empty task has no result"));
    return state;
}

} // namespace Engine::Detail
