#pragma once

#include "engine/streams/StreamSource.h"
#include "engine/streams/Timer.h"
#include "engine/tasks/Completion.h"

#include <optional>
#include <type_traits>
#include <utility>
#include <vector>

namespace Engine {

// The value of a stream that only tells that something has happened.
struct Nothing {
    bool operator==(const Nothing&) const = default;
};

// Two values that followed each other.
template <class T> struct ValuePair {
    T previous;
    T current;
};

// Values over time, for those who only listen: every Subject and Property is one, and so is what an operator gives.
// Delivery is synchronous, in order of subscription. Operators keep their state per subscription.
// Copies are the same stream; an empty one never delivers.
template <class T = Nothing> class Stream {
public:
    using Value = T;

    Stream() = default;
    explicit Stream(std::shared_ptr<Detail::StreamSource> source) : _source(std::move(source)) {}

    // The subscriber takes the value, or nothing.
    template <class Subscriber> Subscription Subscribe(Owner* owner, Subscriber subscriber) const
    {
        return SubscribeErased(owner, [subscriber = std::move(subscriber)](const void* value) mutable {
            Call(subscriber, *static_cast<const T*>(value));
        });
    }

    // The handler returns a task, and gets the next value only when that has ended.
    template <class Handler> Subscription InTurn(Owner* owner, Handler handler) const;

    // Waits for the first value that a subscriber would get. Ends as cancelled with the owner.
    Task<T> Next(Owner* owner, const CancelToken& token = {}) const;

    Stream Where() const { return *this; }
    template <class Condition> Stream Where(Condition condition) const;
    template <class Function> auto Select(Function function) const;
    Stream Merge(Stream other) const;
    Stream First() const;
    Stream Skip(int count) const;
    Stream<ValuePair<T>> Pairwise() const;

    // The latest value once per period; silent when nothing new came.
    Stream Sample(float seconds, TimeBase timeBase = TimeBase::Game) const;

    // The last value of a burst, once nothing has come for that long.
    Stream Settle(float seconds, TimeBase timeBase = TimeBase::Game) const;

    // Everything of one frame as one list, after the late updates.
    Stream<std::vector<T>> FrameBatch() const;

protected:
    const std::shared_ptr<Detail::StreamSource>& Source() const { return _source; }

private:
    using Emit = Detail::ErasedFunction;

    template <class Function> static decltype(auto) Call(Function& function, [[maybe_unused]] const T& value)
    {
        if constexpr (std::is_invocable_v<Function&, const T&>)
            return function(value);
        else
            return function();
    }

    Subscription SubscribeErased(Owner* owner, Detail::ErasedFunction subscriber) const
    {
        const auto source = _source; // The first delivery may destroy this stream.
        return source ? source->Subscribe(owner, std::move(subscriber)) : Subscription();
    }

    template <class Result, class Connect> Stream<Result> Derive(Connect connect) const
    {
        return Stream<Result>(Detail::MakeDerivedSource(
            [source = *this, connect](Ref<Owner> scope, Emit emit) { connect(source, scope, emit); }));
    }

    std::shared_ptr<Detail::StreamSource> _source;
};

template <class T, class... Others> Stream<T> Merge(const Stream<T>& first, const Others&... others)
{
    Stream<T> merged = first;
    ((merged = merged.Merge(others)), ...);
    return merged;
}

// The present value on subscription, then its changes, looked for once per frame for as long as the owner lives.
template <class Getter> auto Watch(Owner* owner, Getter getter)
{
    using T = std::remove_cvref_t<std::invoke_result_t<Getter&>>;
    return Stream<T>(Detail::MakeDerivedSource([watcher = Ref(owner), getter](Ref<Owner> scope, auto emit) {
        if (!watcher)
            return;
        const T present = getter();
        Detail::CallEachFrame(scope, watcher, [getter, emit, last = present]() mutable {
            if (T value = getter(); !(value == last)) {
                last = std::move(value);
                emit(&last);
            }
        });
        emit(&present);
    }));
}

} // namespace Engine

#include "engine/streams/StreamOperators.h"
