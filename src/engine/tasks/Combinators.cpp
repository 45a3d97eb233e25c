#include "engine/tasks/Combinators.h"

namespace Engine {
namespace Detail {

namespace {

void CancelThoseNobodyAwaits(const std::vector<TaskState*>& tasks)
{
    for (TaskState* task : tasks) {
        if (task->IsRunning() && !task->waiters.IsLinked())
            task->Cancel();
    }
}

void DropHandles(const std::vector<TaskState*>& tasks)
{
    for (TaskState* task : tasks)
        task->DropHandle();
}

} // namespace

TaskGroup::~TaskGroup()
{
    DropHandles(DetachMembers());
}

void TaskGroup::Start()
{
    ResumeLoop loop;
    _openCount = _members.size();
    if (_members.empty())
        return Close(TaskStatus::Done, -1);

    _waits = std::make_unique<MemberWait[]>(_members.size());
    for (std::size_t index = 0; index < _members.size(); ++index) {
        MemberWait& wait = _waits[index];
        wait.awaited = _members[index];
        wait.waiting = &_own;
        wait.group = this;
        wait.index = static_cast<int>(index);
        wait.wake = [](Waiter& waiter) {
            auto& ended = static_cast<MemberWait&>(waiter);
            ended.group->OnMemberEnded(ended.index);
        };
        if (wait.awaited->IsRunning())
            wait.PutBefore(wait.awaited->waiters);
    }
    // OnMemberEnded() may call Close(). That empties _members, and so ends this loop.
    for (std::size_t index = 0; index < _members.size(); ++index) {
        if (!_members[index]->IsRunning())
            OnMemberEnded(static_cast<int>(index));
    }
}

void TaskGroup::CancelMembers()
{
    if (!_own.IsRunning())
        return;
    _own.Hold();
    const auto members = DetachMembers();
    CancelThoseNobodyAwaits(members);
    DropHandles(members);
    _own.EndInLoop(TaskStatus::Cancelled);
    _own.Release();
}

void TaskGroup::CancelMembersAlong(const Owner* owner)
{
    const auto members = DetachMembers();
    for (TaskState* member : members) {
        if (member->IsRunning() && member->handles == 1)
            member->CancelAlong(owner);
    }
    DropHandles(members);
}

void TaskGroup::OnMemberEnded(int index)
{
    const TaskStatus ending = _members[index]->status;
    if (_rule == Rule::All && ending == TaskStatus::Done && --_openCount > 0)
        return;
    Close(ending, index);
}

void TaskGroup::Close(TaskStatus ending, int last)
{
    _own.Hold();
    if (ending == TaskStatus::Done)
        Collect(last);
    if (ending == TaskStatus::Failed) {
        _own.error = _members[last]->error;
        _members[last]->isErrorSeen = true;
    }
    const auto members = DetachMembers();
    if (_rule == Rule::Race)
        CancelThoseNobodyAwaits(members);
    DropHandles(members);
    _own.EndInLoop(ending);
    _own.Release();
}

std::vector<TaskState*> TaskGroup::DetachMembers()
{
    _waits.reset();
    return std::exchange(_members, {});
}

} // namespace Detail

Task<> WhenAll(std::vector<Task<>> tasks)
{
    return (new Detail::AllWithoutResults)->RunList(tasks);
}

} // namespace Engine
