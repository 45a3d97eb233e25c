#pragma once

#include "core/Codec.h"

namespace Shared::Services {

enum MethodMark {
    Unmarked,
    // Each call carries a token of its own, by which the server knows a repeat from a new call.
    UseRequestToken,
    // The revision in the reply's header starts no download.
    SkipRevision,
    // The player goes on meanwhile: it blocks no input.
    LeavesInputFree,
};

struct MethodInfo {
    const char* Path; // "ILiveService/FinishAsync"
    MethodMark Mark = Unmarked;
};

// How a client makes a call. Defined in net/ApiClient.h, which the server does not know.
template <class Result> struct RemoteCall;

// What travels for a list of parameters: nil for none, the bare value for one, an array for several.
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

// A method of a service, declared once for both sides: the client calls it, the server gives it a handler.
template <class Signature> struct Method;

template <class Result, class... Parameters> struct Method<Result(Parameters...)> : MethodInfo {
    constexpr Method(const char* path, MethodMark mark = Unmarked) : MethodInfo{path, mark} {}

    // Gives a Task<Result>.
    auto operator()(const Parameters&... arguments) const
    {
        return RemoteCall<Result>::Start(*this, ArgumentValue<Parameters...>::Pack(arguments...));
    }
};

} // namespace Shared::Services
