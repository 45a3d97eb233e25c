#pragma once

#include "server/transport/IncomingCall.h"
#include "shared/streaminghub/HubMessage.h"

namespace Server {

// A client's stream to the room server, without sockets. Made by ServiceTest::ConnectToRooms.
class TestStream : public IncomingCall {
public:
    // Returns the method's result; an error reply is thrown as a Refusal.
    template <class Result, class... Parameters>
    Result Call(const Shared::StreamingHub::HubMethod<Result(Parameters...)>& method,
                const std::type_identity_t<Parameters>&... arguments)
    {
        [[maybe_unused]] const Bytes result = Exchange(method.Id, method.Pack(arguments...));
        if constexpr (!std::is_void_v<Result>)
            return Deserialize<Result>(result);
    }

    // Returns the arguments of all pushes of this kind that the server has sent so far, in their order.
    template <class... Parameters>
    std::vector<std::tuple<Parameters...>>
    Pushes(const Shared::StreamingHub::HubMethod<void(Parameters...)>& push) const
    {
        std::vector<std::tuple<Parameters...>> found;
        for (const auto& message : Received)
            if (!message.MessageId && message.MethodId == push.Id)
                found.push_back(push.Unpack(message.Value));
        return found;
    }

    void Send(Bytes message) { Deliver(std::move(message)); }
    void Disconnect() { Deliver(std::nullopt); }

    std::vector<Shared::StreamingHub::HubMessage> Received;
    std::optional<int> EndStatus;

private:
    Bytes Exchange(std::int32_t methodId, Bytes argument);
    void Deliver(std::optional<Bytes> message);

    const CallHead& Head() const override { return _head; }
    void Read(std::function<void(std::optional<Bytes>)> onMessage) override { _onMessage = std::move(onMessage); }
    void Write(const Bytes& message) override;
    void Finish(CallReply reply) override;
    void ResetConnection() override;

    CallHead _head{.Host = "test.invalid:1"};
    std::function<void(std::optional<Bytes>)> _onMessage;
    std::int32_t _lastMessageId = 0;
};

} // namespace Server
