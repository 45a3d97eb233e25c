#pragma once

// The operators that Stream.h declares.

#include "engine/streams/Stream.h"

#include <deque>

namespace Engine {

namespace Detail {

// The queue of Stream::InTurn(). It passes the values to an asynchronous handler one by one.
template <class T> class TurnQueue : public std::enable_shared_from_this<TurnQueue<T>> {
public:
    TurnQueue(Ref<Owner> scope, std::function<Task<>(const T&)> handler) : _scope(scope), _handler(std::move(handler))
    {
    }

    void Push(const T& value)
    {
        _waiting.push_back(value);
        if (_waiting.size() == 1)
            WorkOff().Forget();
    }

private:
    Task<> WorkOff()
    {
        for (; _scope && !_waiting.empty(); _waiting.pop_front()) {
            try {
                co_await CatchCancel(_handler(_waiting.front()));
            } catch (...) {
                FailedTask(std::current_exception()).Forget();
            }
        }
    }

    Ref<Owner> _scope;
    std::function<Task<>(const T&)> _handler;
    std::deque<T> _waiting;
};

} // namespace Detail

template <class T> template <class Handler> Subscription Stream<T>::InTurn(Owner* owner, Handler handler) const
{
    const auto connect = [handler](const Stream& source, Ref<Owner> scope, const Emit&) {
        auto queue = std::make_shared<Detail::TurnQueue<T>>(
            scope, [handler = handler](const T& value) mutable -> Task<> { return Call(handler, value); });
        source.Subscribe(scope.Get(), [queue](const T& value) { queue->Push(value); });
    };
    return Derive<T>(connect).Subscribe(owner, [] {});
}

template <class T> Task<T> Stream<T>::Next(Owner* owner, const CancelToken& token) const
{
    const Completion<T> next(owner, token);
    const auto listening = std::make_shared<Subscription>();
    *listening = Subscribe(owner, [next, listening](const T& value) {
        listening->End();
        next.Complete(value);
    });
    if (!next.IsOpen())
        listening->End();
    return next.Get();
}

template <class T> template <class Condition> Stream<T> Stream<T>::Where(Condition condition) const
{
    return Derive<T>([condition](const Stream& source, Ref<Owner> scope, const Emit& emit) {
        source.Subscribe(scope.Get(), [condition = condition, emit](const T& value) mutable {
            if (Call(condition, value))
                emit(&value);
        });
    });
}

template <class T> template <class Function> auto Stream<T>::Select(Function function) const
{
    using Result = std::remove_cvref_t<decltype(Call(function, std::declval<const T&>()))>;
    return Derive<Result>([function](const Stream& source, Ref<Owner> scope, const Emit& emit) {
        source.Subscribe(scope.Get(), [function = function, emit](const T& value) mutable {
            const Result result = Call(function, value);
            emit(&result);
        });
    });
}

template <class T> Stream<T> Stream<T>::Merge(Stream other) const
{
    return Derive<T>([other](const Stream& source, Ref<Owner> scope, const Emit& emit) {
        source.SubscribeErased(scope.Get(), emit);
        other.SubscribeErased(scope.Get(), emit);
    });
}

template <class T> Stream<T> Stream<T>::First() const
{
    return Derive<T>([](const Stream& source, Ref<Owner> scope, const Emit& emit) {
        struct State {
            Subscription listening;
            bool isOver = false;
        };
        const auto state = std::make_shared<State>();
        state->listening = source.Subscribe(scope.Get(), [state, emit](const T& value) {
            if (std::exchange(state->isOver, true))
                return;
            state->listening.End();
            emit(&value);
        });
        if (state->isOver)
            state->listening.End();
    });
}

template <class T> Stream<T> Stream<T>::Skip(int count) const
{
    return Where([count]() mutable {
        if (count <= 0)
            return true;
        --count;
        return false;
    });
}

template <class T> Stream<ValuePair<T>> Stream<T>::Pairwise() const
{
    return Derive<ValuePair<T>>([](const Stream& source, Ref<Owner> scope, const Emit& emit) {
        source.Subscribe(scope.Get(), [emit, last = std::optional<T>()](const T& value) mutable {
            if (auto previous = std::exchange(last, std::optional<T>(std::in_place, value))) {
                const ValuePair<T> pair{std::move(*previous), value};
                emit(&pair);
            }
        });
    });
}

template <class T> Stream<T> Stream<T>::Sample(float seconds, TimeBase timeBase) const
{
    return Derive<T>([=](const Stream& source, Ref<Owner> scope, const Emit& emit) {
        const auto latest = std::make_shared<std::optional<T>>();
        const auto flush = [latest, emit] {
            if (const auto value = std::exchange(*latest, std::nullopt))
                emit(&*value);
        };
        Every(scope.Get(), seconds, flush, Begin::Later, timeBase);
        source.Subscribe(scope.Get(), [latest](const T& value) { latest->emplace(value); });
    });
}

template <class T> Stream<T> Stream<T>::Debounce(float seconds, TimeBase timeBase) const
{
    return Derive<T>([=](const Stream& source, Ref<Owner> scope, const Emit& emit) {
        source.Subscribe(scope.Get(), [=, quiet = Timer()](const T& value) mutable {
            quiet.Stop();
            quiet = After(scope.Get(), seconds, [emit, value] { emit(&value); }, timeBase);
        });
    });
}

template <class T> Stream<std::vector<T>> Stream<T>::FrameBatch() const
{
    return Derive<std::vector<T>>([](const Stream& source, Ref<Owner> scope, const Emit& emit) {
        const auto gathered = std::make_shared<std::vector<T>>();
        Detail::CallAfterLateUpdates(scope, [gathered, emit] {
            if (const auto batch = std::exchange(*gathered, {}); !batch.empty())
                emit(&batch);
        });
        source.Subscribe(scope.Get(), [gathered](const T& value) { gathered->push_back(value); });
    });
}

} // namespace Engine
