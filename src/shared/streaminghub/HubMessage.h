#pragma once

#include "core/Serializer.h"
#include "shared/api/Method.h"

#include <string_view>

// The messages between a client and the room of a multi-player live. Each message is one MessagePack array. HubMessage
// lists the forms of these arrays.
namespace Shared::StreamingHub {

// The id of a method is the FNV-1a hash of its name.
constexpr std::int32_t MethodIdOf(std::string_view name)
{
    std::uint32_t hash = 0x811C9DC5;
    for (const char letter : name)
        hash = (hash ^ static_cast<std::uint8_t>(letter)) * 0x01000193;
    return static_cast<std::int32_t>(hash);
}

// A method that clients can call on the room's hub, or a push that the hub sends to clients. All arguments are
// serialised together into one value.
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

// One message. The length of its array tells which of these forms it has:
// - [messageId, methodId, value]: a call that expects a reply, or the reply
// - [methodId, value]: a call that expects no reply, or a push
// - [messageId, statusCode, detail, message]: the reply to a call that failed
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

    // Throws SerializationError when the bytes cannot be read. Some fields may already have new values by then.
    void Read(Engine::ByteView bytes);
};

} // namespace Shared::StreamingHub
