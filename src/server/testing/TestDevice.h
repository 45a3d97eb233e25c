#pragma once

#include "core/Serializer.h"
#include "server/calls/Refusal.h"
#include "server/transport/IncomingCall.h"
#include "shared/api/Method.h"
#include "shared/services/CallHeaders.h"

namespace Server {

// Calls the server as the game on a phone does: it speaks the protocol of unary calls, and keeps the session.
class TestDevice {
public:
    using Sender = std::function<CallReply(const CallHead&, const Bytes& body)>;

    TestDevice(std::string deviceId, Sender send);

    // Returns the method's result; any status but success is thrown as a Refusal.
    template <class Result, class... Parameters>
    Result Call(const Shared::Services::Method<Result(Parameters...)>& method,
                const std::type_identity_t<Parameters>&... arguments)
    {
        Prepare(method, Serialize(Shared::Services::ArgumentValue<Parameters...>::Pack(arguments...)));
        return Repeat(method);
    }

    // Sends the last call once more, as a client does after it has lost the connection.
    template <class Result, class... Parameters> Result Repeat(const Shared::Services::Method<Result(Parameters...)>&)
    {
        [[maybe_unused]] const Bytes result = Send();
        if constexpr (!std::is_void_v<Result>)
            return Deserialize<Result>(result);
    }

    // StatusOf() makes the call and returns the code with which it is refused, or Accepted when it succeeds.
    static constexpr Shared::Services::ApiStatusCode Accepted{};
    Shared::Services::ApiStatusCode StatusOf(const auto& method, const auto&... arguments)
    {
        try {
            Call(method, arguments...);
            return Accepted;
        } catch (const Refusal& refusal) {
            return refusal.Code;
        }
    }

    Shared::Services::RequestBase Request;
    CallHead LastHead;
    Shared::Services::ResponseBase LastReplyHeader;

private:
    void Prepare(const Shared::Services::MethodInfo& method, Bytes argument);
    Bytes Send();

    Sender _send;
    Bytes _argument;
};

} // namespace Server
