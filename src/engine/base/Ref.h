#pragma once

#include "engine/base/Owner.h"

#include <compare>
#include <cstddef>
#include <functional>
#include <stdexcept>
#include <string_view>
#include <type_traits>

namespace Engine {

// Thrown when a Ref is dereferenced that is null, or whose object has been destroyed.
class DestroyedError : public std::logic_error {
public:
    using std::logic_error::logic_error;
};

namespace Detail {

// Returns a text that contains the name of T, for error messages. T may be an incomplete type.
template <class T> const char* SignatureNaming()
{
    return __PRETTY_FUNCTION__;
}
std::string_view TypeNameIn(const char* signature);

[[noreturn]] void ThrowDestroyed(const char* signature, Identity id);

} // namespace Detail

// A reference to an Owner, which becomes null when the owner is destroyed. It is as cheap to copy as a pointer. T may
// be an incomplete type, or an interface that the owner implements.
template <class T> class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}

    template <class U>
        requires std::is_convertible_v<U*, T*>
    Ref(U* object) : _object(object)
    {
        if (!object)
            return;
        if constexpr (std::is_base_of_v<Owner, U>)
            _id = static_cast<const Owner*>(object)->Id();
        else
            _id = dynamic_cast<const Owner&>(*object).Id();
    }

    template <class U>
        requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>)
    Ref(const Ref<U>& other) : _object(other.Get()), _id(other.Id())
    {
    }

    // For code in which T is only declared. There, the identity cannot be read from the object, so the caller has to
    // pass it.
    static Ref FromParts(T* object, Identity id)
    {
        Ref ref;
        ref._object = object;
        ref._id = id;
        return ref;
    }

    // Null when the object has been destroyed. Do not keep the pointer over a co_await.
    T* Get() const { return Detail::Lives(_id) ? _object : nullptr; }

    T* operator->() const
    {
        if (!Detail::Lives(_id)) [[unlikely]]
            Detail::ThrowDestroyed(Detail::SignatureNaming<T>(), _id);
        return _object;
    }
    T& operator*() const { return *operator->(); }
    explicit operator bool() const { return Detail::Lives(_id); }

    template <class U> Ref<U> As() const { return dynamic_cast<U*>(Get()); }

    Identity Id() const { return _id; }

    // Compares identities. An identity stays the same when its object is destroyed, so a Ref can be the key of a map.
    friend bool operator==(const Ref& left, const Ref& right) { return left._id == right._id; }
    friend std::strong_ordering operator<=>(const Ref& left, const Ref& right) { return left._id <=> right._id; }
    friend bool operator==(const Ref& ref, std::nullptr_t) { return !ref; }

private:
    T* _object = nullptr;
    Identity _id = 0;
};

template <class T> Ref(T*) -> Ref<T>;

} // namespace Engine

template <class T> struct std::hash<Engine::Ref<T>> {
    std::size_t operator()(const Engine::Ref<T>& ref) const noexcept { return ref.Id(); }
};
