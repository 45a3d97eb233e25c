#pragma once

#include "engine/tasks/Task.h"

#include <memory>
#include <tuple>
#include <vector>

namespace Engine {

namespace Detail {

// The common part of WhenAll(), WhenAny() and Race(): lets one task, `own`, wait for several others, its members.
class TaskGroup {
public:
    enum class Rule { All, Any, Race };

    TaskGroup(TaskState& own, Rule rule) : _own(own), _rule(rule) {}
    virtual ~TaskGroup();

    template <class T> void Add(Task<T>& task) { _members.push_back(TaskAccess::Take(task)); }
    void Start();

protected:
    // Called when the group is done, to set its result. `last` is the index of the member whose end has completed the
    // group, or -1 when there are no members.
    virtual void Collect(int last) = 0;

    void CancelMembers();
    void CancelMembersAlong(const Owner* owner);

    std::size_t MemberCount() const { return _members.size(); }
    template <class T> T TakeValueOf(std::size_t index)
    {
        return static_cast<TaskStateOf<T>*>(_members[index])->TakeValue();
    }

private:
    struct MemberWait : Waiter {
        TaskGroup* group = nullptr;
        int index = 0;
    };

    void OnMemberEnded(int index);
    void Close(TaskStatus ending, int last);
    std::vector<TaskState*> DetachMembers();

    TaskState& _own;
    Rule _rule;
    std::vector<TaskState*> _members; // the group owns one handle to each, which keeps it in memory
    std::unique_ptr<MemberWait[]> _waits;
    std::size_t _openCount = 0;
};

template <class T> struct GroupState : TaskStateOf<T>, TaskGroup {
    explicit GroupState(Rule rule = Rule::All) : TaskGroup(static_cast<TaskStateOf<T>&>(*this), rule) {}

    void Cancel() override { CancelMembers(); }
    void CancelAlong(const Owner* owner) override { CancelMembersAlong(owner); }

    template <class... Members> Task<T> Run(Task<Members>&... tasks)
    {
        Task<T> task(this);
        (Add(tasks), ...);
        Start();
        return task;
    }

    template <class Member> Task<T> RunList(std::vector<Task<Member>>& tasks)
    {
        for (auto& member : tasks)
            Add(member);
        return Run();
    }
};

struct AllWithoutResults final : GroupState<void> {
    void Collect(int) override {}
};

template <class T> struct AllInAList final : GroupState<std::vector<T>> {
    void Collect(int) override
    {
        auto& results = this->value.emplace();
        for (std::size_t index = 0; index < this->MemberCount(); ++index)
            results.push_back(this->template TakeValueOf<T>(index));
    }
};

template <class T> using TupleOfResult = std::conditional_t<std::is_void_v<T>, std::tuple<>, std::tuple<T>>;
template <class... T> using TupleOfResults = decltype(std::tuple_cat(std::declval<TupleOfResult<T>>()...));

template <class... T> struct AllInATuple final : GroupState<TupleOfResults<T...>> {
    void Collect(int) override { CollectEach(std::index_sequence_for<T...>()); }

    template <std::size_t... Index> void CollectEach(std::index_sequence<Index...>)
    {
        this->value.emplace(std::tuple_cat(ResultOf<T>(Index)...));
    }

    template <class Member> TupleOfResult<Member> ResultOf([[maybe_unused]] std::size_t index)
    {
        if constexpr (std::is_void_v<Member>)
            return {};
        else
            return TupleOfResult<Member>(this->template TakeValueOf<Member>(index));
    }
};

struct FirstToEnd final : GroupState<int> {
    using GroupState::GroupState;
    void Collect(int last) override { value = last; }
};

} // namespace Detail

// Waits until all tasks are done, and returns their results in order. When one fails or is cancelled, this task ends at
// once in the same way, and the others go on.
Task<> WhenAll(std::vector<Task<>> tasks);

template <class T> Task<std::vector<T>> WhenAll(std::vector<Task<T>> tasks)
{
    return (new Detail::AllInAList<T>)->RunList(tasks);
}

// WhenAll() for tasks of different types. Returns a tuple with the results, without those of type void.
template <class... T> auto WhenAll(Task<T>... tasks)
{
    if constexpr ((std::is_void_v<T> && ...))
        return (new Detail::AllWithoutResults)->Run(tasks...);
    else
        return (new Detail::AllInATuple<T...>)->Run(tasks...);
}

// Waits until the first of the tasks ends, and returns its index. When this first task has failed or was cancelled,
// WhenAny() ends in the same way. The other tasks go on. Returns -1 for an empty list.
template <class... T> Task<int> WhenAny(Task<T>... tasks)
{
    return (new Detail::FirstToEnd(Detail::TaskGroup::Rule::Any))->Run(tasks...);
}

template <class T> Task<int> WhenAny(std::vector<Task<T>> tasks)
{
    return (new Detail::FirstToEnd(Detail::TaskGroup::Rule::Any))->RunList(tasks);
}

// Like WhenAny(), but cancels the other tasks when the first one has ended. Tasks for which other code is waiting go
// on, and so do those on which Task::Cancel() has no effect.
template <class... T> Task<int> Race(Task<T>... tasks)
{
    return (new Detail::FirstToEnd(Detail::TaskGroup::Rule::Race))->Run(tasks...);
}

template <class T> Task<int> Race(std::vector<Task<T>> tasks)
{
    return (new Detail::FirstToEnd(Detail::TaskGroup::Rule::Race))->RunList(tasks);
}

} // namespace Engine
