#include "engine/tasks/Waiters.h"

namespace Engine {

bool IsAwaitedWithin(const Task<>& task, const Owner& owner)
{
    const Detail::TaskState* state = Detail::TaskAccess::Peek(task);
    if (!state)
        return false;
    for (const Detail::Link* link = state->waiters.next; link != &state->waiters; link = link->next) {
        const auto& waiter = static_cast<const Detail::Waiter&>(*link);
        const Detail::Coroutine* coroutine = waiter.waiting ? waiter.waiting->runner : nullptr;
        if (coroutine && coroutine->owner && coroutine->owner->IsWithin(owner) && !waiter.isToTheEnd)
            return true;
    }
    return false;
}

} // namespace Engine
