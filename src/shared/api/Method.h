#pragma once

#include "core/Codec.h"

namespace Shared::Services {

enum MethodMark {
    Unmarked,
    // Each call carries a token of its own, and keeps this token when it is sent again. So the server can tell a
    // repeated call from a new one.
    UseRequestToken,
    // The client ignores the revision in the reply's header, so the reply never starts a download.
    SkipRevision,
    // Other calls block touches and keys while they are running, but this one does not.
    LeavesInputFree,
};

struct MethodInfo {
    const char* Path; // for example "ILiveService/FinishAsync"
    MethodMark Mark = Unmarked;
};

// Makes a call from the client. It is defined in net/ApiClient.h, which the server does not include.
template <class Result> struct RemoteCall;

// How the arguments of a call are sent: as nil when there are none, as the bare value when there is one, as an array
// when there are several.
template <class... Parameters> struct ArgumentValue {
    using Type = Engine::Arguments<Parameters...>;
    static Type Pack(const Parameters&... arguments) { return {{arguments...}}; }
    static std::tuple<Parameters...> Unpack(Type value) { return std::move(value.Values); }
};

template <class Parameter> struct ArgumentValue<Parameter> {
    using Type = Parameter;
    static const Type& Pack(const Parameter& argument) { return argument; }
    static std::tuple<Parameter> Unpack(Type value) { return std::tuple<Parameter>(std::move(value)); }
};

template <> struct ArgumentValue<> {
    using Type = Engine::Nil;
    static Type Pack() { return {}; }
    static std::tuple<> Unpack(Type) { return {}; }
};

// A method of a service. Client and server share its declaration: the client calls the method, and the server gives it
// a handler.
template <class Signature> struct Method;

template <class Result, class... Parameters> struct Method<Result(Parameters...)> : MethodInfo {
    constexpr Method(const char* path, MethodMark mark = Unmarked) : MethodInfo{path, mark} {}

    // Calls the method from the client. Returns a Task<Result>.
    auto operator()(const Parameters&... arguments) const
    {
        return RemoteCall<Result>::Start(*this, ArgumentValue<Parameters...>::Pack(arguments...));
    }
};

} // namespace Shared::Services
