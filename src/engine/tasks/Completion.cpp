#include "engine/tasks/Completion.h"

namespace Engine::Detail {

void WaitLifetime::Bind(TaskState& state, Owner* owner, const CancelToken& token)
{
    if (!IsAlive(owner) || !Owner::Program()->IsAlive() || token.IsCancelled()) {
        state.status = TaskStatus::Cancelled;
        return;
    }
    _byOwner.Bind(state, *owner);
    _byToken = token.OnCancel(owner, [&state] { state.EndInLoop(TaskStatus::Cancelled); });
}

} // namespace Engine::Detail
