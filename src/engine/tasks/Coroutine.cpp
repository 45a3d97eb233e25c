#include "engine/tasks/Coroutine.h"

#include <fmt/core.h>

namespace Engine {
namespace Detail {

namespace {

// How many coroutines wait in ToTheEnd(). This is nearly always 0, and then IsShielded() need not follow the chain of
// waiters.
int openToTheEndWaits = 0;

Link& AllCoroutines()
{
    static auto* head = new Link;
    return *head;
}

// Whether a coroutine waits for this task in ToTheEnd(), directly or through other tasks. The task must then not be
// cancelled.
bool IsShielded(TaskState& state)
{
    if (openToTheEndWaits == 0 || state.isBeingVisited)
        return false;
    state.isBeingVisited = true; // prevents an endless recursion when two tasks wait for each other
    bool isShielded = false;
    for (Link* link = state.waiters.next; link != &state.waiters && !isShielded; link = link->next) {
        const auto& waiter = static_cast<const Waiter&>(*link);
        isShielded = waiter.isToTheEnd || (waiter.waiting && IsShielded(*waiter.waiting));
    }
    state.isBeingVisited = false;
    return isShielded;
}

bool MustEnd(const CoroutineWait& wait)
{
    return wait.coroutine.MustEndAt(wait) || (wait.awaited->status == TaskStatus::Cancelled && !wait.catchesCancel);
}

void Wake(Waiter& waiter)
{
    auto& wait = static_cast<CoroutineWait&>(waiter);
    Coroutine& coroutine = wait.coroutine;
    coroutine.currentWait = nullptr;
    if (MustEnd(wait))
        coroutine.Leave(TaskStatus::Cancelled);
    else
        coroutine.handle.resume();
}

} // namespace

Coroutine::Coroutine(TaskState* ownState) noexcept : state(ownState)
{
    state->Hold();
    state->runner = this;
    listing.coroutine = this;
    listing.PutBefore(AllCoroutines());
}

Coroutine::~Coroutine()
{
    // Leave() has usually set `state` to null already. Otherwise, the constructor of a promise has thrown.
    if (state)
        state->Release();
}

void Coroutine::Enter(Owner* component) noexcept
{
    owner = component;
    if (owner)
        ++OwnerAccess::Holds(*owner);
    Owner& keeper = owner ? *owner : *Owner::Program();
    isCancelRequested = !keeper.IsAlive();
    PutBefore(OwnerAccess::Coroutines(keeper));
}

void Coroutine::Cancel()
{
    isCancelRequested = true;
    if (!currentWait || !MustEndAt(*currentWait))
        return;
    CoroutineWait& wait = *std::exchange(currentWait, nullptr);
    wait.Unlink();
    if (wait.ownsTask && wait.awaited->IsRunning() && wait.awaited->handles == 1)
        wait.awaited->CancelAlong(owner);
    Leave(TaskStatus::Cancelled);
}

void Coroutine::Leave(TaskStatus how) noexcept
{
    TaskState* const endingState = std::exchange(state, nullptr);
    Owner* const heldOwner = owner;
    const auto heldObject = std::move(sharedObject);
    Unlink();
    endingState->runner = nullptr;

    handle.destroy(); // runs the scope guards, and destroys *this

    endingState->EndInLoop(how);
    endingState->Release();
    if (heldOwner)
        --OwnerAccess::Holds(*heldOwner);
}

bool Coroutine::MustEndAt(const Waiter& wait) const
{
    return isCancelRequested && !wait.isToTheEnd && !IsShielded(*state);
}

void Coroutine::unhandled_exception() noexcept
{
    ending = TaskStatus::Failed;
    state->error = std::current_exception();
}

CoroutineWait::CoroutineWait(TaskState* handle, Coroutine& waiter, Options options) noexcept
    : coroutine(waiter), ownsTask(options.ownsTask), catchesCancel(options.catchesCancel)
{
    awaited = handle;
    waiting = waiter.state;
    isToTheEnd = options.isToTheEnd;
    wake = Wake;
    openToTheEndWaits += isToTheEnd;
}

CoroutineWait::~CoroutineWait()
{
    openToTheEndWaits -= isToTheEnd;
    awaited->DropHandle();
}

bool CoroutineWait::await_ready() const noexcept
{
    return !awaited->IsRunning() && !MustEnd(*this);
}

void CoroutineWait::await_suspend(std::coroutine_handle<>) noexcept
{
    if (MustEnd(*this)) {
        coroutine.Leave(TaskStatus::Cancelled); // destroys this awaiter too
        return;
    }
    PutBefore(awaited->waiters);
    coroutine.currentWait = this;
}

} // namespace Detail

std::string DescribeOpenWaits()
{
    std::string lines;
    const Detail::Link& all = Detail::AllCoroutines();
    for (const Detail::Link* link = all.next; link != &all; link = link->next) {
        const std::source_location& at = static_cast<const Detail::Coroutine::Listing*>(link)->coroutine->location;
        if (at.line() != 0)
            lines += fmt::format("{}:{} {}\n", at.file_name(), at.line(), at.function_name());
    }
    return lines;
}

} // namespace Engine
