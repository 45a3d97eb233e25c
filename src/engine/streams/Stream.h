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

template <class T> struct ValuePair {
    T previous;
    T current;
};

// Delivers values over time to its subscribers. A Stream can only be listened to: the values come, for example, from a
// Subject or a Property, which are streams too, or from other streams through an operator such as Where() or Select().
//
// Subscribers are called synchronously, in the order in which they subscribed. An operator keeps its state, such as the
// count of Skip(), separately for each subscription. Copies of a stream deliver the same values. A default-constructed
// stream never delivers anything.
template <class T = Nothing> class Stream {
public:
    using Value = T;

    Stream() = default;
    explicit Stream(std::shared_ptr<Detail::StreamSource> source) : _source(std::move(source)) {}

    // Calls `subscriber` with each value. A function without parameters can be passed too.
    template <class Subscriber> Subscription Subscribe(Owner* owner, Subscriber subscriber) const
    {
        return SubscribeErased(owner, [subscriber = std::move(subscriber)](const void* value) mutable {
            Call(subscriber, *static_cast<const T*>(value));
        });
    }

    // The handler returns a task. The handler is called with the next value only when that task has ended; values that
    // come earlier wait.
    template <class Handler> Subscription InTurn(Owner* owner, Handler handler) const;

    // Waits for the first value that a new subscriber would get. For a Property, that is the current value. The task is
    // cancelled when the owner is destroyed.
    Task<T> Next(Owner* owner, const CancelToken& token = {}) const;

    Stream Where() const { return *this; }
    template <class Condition> Stream Where(Condition condition) const;
    template <class Function> auto Select(Function function) const;
    Stream Merge(Stream other) const;
    Stream First() const;
    Stream Skip(int count) const;
    Stream<ValuePair<T>> Pairwise() const;

    // Every `seconds`, delivers the latest value, if a new one has come since the last delivery.
    Stream Sample(float seconds, TimeBase timeBase = TimeBase::Game) const;

    // Delivers a value only when no other value has followed it for `seconds`. Of a quick series, only the last value
    // is delivered.
    Stream Debounce(float seconds, TimeBase timeBase = TimeBase::Game) const;

    // At the end of FrameStep::Late, delivers all values that have come since the last delivery, together as one list.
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
        const auto source = _source; // stays valid when the first delivery destroys this stream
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

// A stream of the values that the getter returns. A new subscriber gets the current value at once, and later every
// value that differs from the one before. For each subscription, the getter is called once per frame, until the
// subscription ends or the owner is destroyed.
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
