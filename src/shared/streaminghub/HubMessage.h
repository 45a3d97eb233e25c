#pragma once

#include "core/Serializer.h"
#include "shared/api/Method.h"

#include <string_view>

// The messages between a client and a room. Each is one MessagePack array whose length tells its kind; the last
// element is a value serialised on its own.
namespace Shared::StreamingHub {

// FNV-1a of the method's name.
constexpr std::int32_t MethodIdOf(std::string_view name)
{
    std::uint32_t hash = 0x811C9DC5;
    for (const char letter : name)
        hash = (hash ^ static_cast<std::uint8_t>(letter)) * 0x01000193;
    return static_cast<std::int32_t>(hash);
}

// A call of the hub, or one of its pushes.
template <class Signature> struct HubMethod;

template <class Result, class... Parameters> struct HubMethod<Result(Parameters...)> {
    using Value = Services::ArgumentValue<Parameters...>;

    constexpr HubMethod(const char* name) : Name(name), Id(MethodIdOf(name)) {}

    Engine::Bytes Pack(const Parameters&... arguments) const { return Engine::Serialize(Value::Pack(arguments...)); }
    std::tuple<Parameters...> Unpack(Engine::ByteView bytes) const
    {
        return Value::Unpack(Engine::Deserialize<typename Value::Type>(bytes));
    }

    const char* Name;
    std::int32_t Id;
};

// [messageId, methodId, value]: a call that wants a reply, or that reply.
// [methodId, value]: a call that wants none, or a push.
// [messageId, statusCode, detail, message]: the reply to a call that failed.
struct HubMessage {
    struct Failure {
        int Status = 0;
        std::string Detail;
    };

    std::optional<std::int32_t> MessageId;
    std::int32_t MethodId = 0;
    Engine::Bytes Value;
    std::optional<Failure> Error;

    Engine::Bytes Write() const;

    // Throws SerializationError for what it cannot read, and keeps what it has read until there.
    void Read(Engine::ByteView bytes);
};

} // namespace Shared::StreamingHub
