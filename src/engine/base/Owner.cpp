#include "engine/base/Owner.h"

#include "engine/base/Subscription.h"
#include "engine/tasks/Coroutine.h"

namespace Engine {

Owner::Owner() : _id(Detail::NewIdentity()) {}

Owner::~Owner()
{
    Detail::OwnerAccess::End(*this);
}

Owner* Owner::Program()
{
    static Owner* program = new Owner;
    return program;
}

namespace Detail {

void OwnerAccess::MarkDestroyed(Owner& owner)
{
    if (!owner.IsAlive())
        return;
    RetireIdentity(owner._id);
    // Marks all coroutines before CancelTasks() cancels the first of them. Cancelling a coroutine runs its scope
    // guards, and these may complete something for which another coroutine of the owner waits. A marked coroutine then
    // ends instead of going on.
    for (Link* link = owner._coroutines.next; link != &owner._coroutines; link = link->next)
        static_cast<Coroutine*>(link)->isCancelRequested = true;
}

void OwnerAccess::EndAttachments(Owner& owner)
{
    while (owner._attachments.IsLinked()) {
        auto& attachment = static_cast<Attachment&>(*owner._attachments.next);
        attachment.Unlink();
        attachment.End();
    }
}

void OwnerAccess::CancelTasks(Owner& owner)
{
    // Each coroutine is moved to this list and then cancelled. A coroutine that ends leaves the list. Those that are
    // running, or wait in ToTheEnd(), stay in it.
    Link spared;
    while (owner._coroutines.IsLinked()) {
        auto& coroutine = static_cast<Coroutine&>(*owner._coroutines.next);
        coroutine.PutBefore(spared);
        coroutine.Cancel();
    }
    spared.MoveAllBefore(owner._coroutines);

    Link atDestruction;
    while (owner._waits.IsLinked()) {
        auto& wait = static_cast<OwnedWait&>(*owner._waits.next);
        if (wait.completesWithOwner) {
            wait.PutBefore(atDestruction);
            continue;
        }
        wait.Unlink();
        wait.state->EndInLoop(TaskStatus::Cancelled);
    }
    while (atDestruction.IsLinked()) {
        auto& wait = static_cast<OwnedWait&>(*atDestruction.next);
        wait.Unlink();
        wait.state->EndInLoop(TaskStatus::Done);
    }
}

void OwnerAccess::End(Owner& owner)
{
    ResumeLoop loop(ResumeLoop::Collecting);
    MarkDestroyed(owner);
    EndAttachments(owner);
    CancelTasks(owner);
}

} // namespace Detail
} // namespace Engine
