#pragma once

#include "engine/streams/Stream.h"

namespace Engine {

// A value that tells its changes. A subscriber first hears the present one.
// Set inside a delivery, it changes at once; when the running subscriber returns, everybody hears the new value.
template <class T> class Property : public Stream<T> {
public:
    Property() : Property(T{}) {}
    explicit Property(T value) : Stream<T>(std::make_shared<Holder>(std::move(value))) {}
    Property(Property&&) = default;
    Property& operator=(Property&&) = default;

    const T& Get() const { return Own().value; }

    // An equal value is silent. Pointers compare by identity; what has no == always counts as a change.
    void Set(T value)
    {
        if constexpr (requires { value == value; }) {
            if (value == Get())
                return;
        }
        Own().value = std::move(value);
        Notify();
    }

    // Tells the present value although it has not changed.
    void Notify() const
    {
        const auto source = this->Source(); // A subscriber may destroy this property.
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
