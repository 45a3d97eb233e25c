#pragma once

#include "engine/streams/Stream.h"

namespace Engine {

// A value whose changes can be subscribed to. A new subscriber is called at once with the current value.
//
// When a subscriber calls Set(), the value changes immediately. As soon as this subscriber returns, all subscribers are
// called with the new value. Those that have not been called with the previous value yet are no longer called with it.
template <class T> class Property : public Stream<T> {
public:
    Property() : Property(T{}) {}
    explicit Property(T value) : Stream<T>(std::make_shared<Holder>(std::move(value))) {}
    Property(Property&&) = default;
    Property& operator=(Property&&) = default;

    const T& Get() const { return Own().value; }

    // Does nothing when the new value equals the current one. Pointers are equal when they point to the same object. If
    // T has no ==, every call counts as a change.
    void Set(T value)
    {
        if constexpr (requires { value == value; }) {
            if (value == Get())
                return;
        }
        Own().value = std::move(value);
        Notify();
    }

    // Calls the subscribers with the current value, whether or not it has changed.
    void Notify() const
    {
        const auto source = this->Source(); // keeps the value alive if a subscriber destroys this property
        Own().Notify();
    }

private:
    struct Holder final : Detail::PropertySource {
        explicit Holder(T first) : value(std::move(first)) {}

        void CallWithValue(Detail::Handler& subscriber) override
        {
            const T present = value;
            subscriber.Call(&present);
        }

        T value;
    };

    Holder& Own() const { return static_cast<Holder&>(*this->Source()); }
};

} // namespace Engine
