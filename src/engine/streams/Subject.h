#pragma once

#include "engine/streams/Stream.h"

#include <list>

namespace Engine {

namespace Detail {

template <class T> class SubjectSource : public StreamSource {
public:
    Subscription Subscribe(Owner* owner, ErasedFunction subscriber) override
    {
        return Subscription(_subscribers.Add(owner, std::move(subscriber)));
    }

    void Emit(T value)
    {
        if (_isDelivering) {
            _following.push_back(std::move(value));
            return;
        }
        _isDelivering = true;
        Deliver(value);
        DeliverFollowing();
    }

protected:
    virtual void Deliver(const T& value) { _subscribers.Deliver(&value); }

    void DeliverFollowing()
    {
        for (; !_following.empty(); _following.pop_front())
            Deliver(_following.front());
        _isDelivering = false;
    }

    HandlerList _subscribers;
    bool _isDelivering = false;

private:
    std::list<T> _following;
};

template <class T> class ReplaySource final : public SubjectSource<T> {
public:
    Subscription Subscribe(Owner* owner, ErasedFunction subscriber) override
    {
        const auto handler = this->_subscribers.Add(owner, std::move(subscriber));
        const bool wasDelivering = std::exchange(this->_isDelivering, true);
        for (const T& value : _history)
            handler->Call(&value);
        if (!wasDelivering)
            this->DeliverFollowing();
        return Subscription(handler);
    }

private:
    void Deliver(const T& value) override
    {
        _history.push_back(value);
        SubjectSource<T>::Deliver(value);
    }

    std::deque<T> _history;
};

} // namespace Detail

// A stream that delivers the values that are passed to Emit(). A subscriber gets only the values that are emitted after
// it has subscribed.
//
// When a subscriber calls Emit() during a delivery, the new value is delivered after the current one has reached all
// subscribers.
template <class T = Nothing> class Subject : public Stream<T> {
public:
    Subject() : Stream<T>(std::make_shared<Detail::SubjectSource<T>>()) {}
    Subject(Subject&&) = default;
    Subject& operator=(Subject&&) = default;

    void Emit(T value) const
    {
        const auto source = this->Source(); // keeps the subscribers alive if one of them destroys this subject
        static_cast<Detail::SubjectSource<T>&>(*source).Emit(std::move(value));
    }

    void Emit() const
        requires std::is_same_v<T, Nothing>
    {
        Emit({});
    }

protected:
    explicit Subject(std::shared_ptr<Detail::SubjectSource<T>> source) : Stream<T>(std::move(source)) {}
};

// A subject that first delivers all earlier values to each new subscriber, in their order.
template <class T> class ReplaySubject : public Subject<T> {
public:
    ReplaySubject() : Subject<T>(std::make_shared<Detail::ReplaySource<T>>()) {}
};

} // namespace Engine
