#pragma once

#include "server/transport/IncomingCall.h"
#include "shared/streaminghub/HubMessage.h"

#include <memory>

namespace Server {

class GameServer;

// One client's stream to the room server. Its handlers find it in call.From().Connection.
class HubConnection : public std::enable_shared_from_this<HubConnection> {
public:
    // Takes the stream's calls, one after another, until it ends.
    static void Serve(GameServer& server, std::shared_ptr<IncomingCall> stream);

    HubConnection(GameServer& server, std::shared_ptr<IncomingCall> stream);

    // A stream carries no session. The handler that has checked its join token says who it is; from then on it may
    // call the methods that need a user.
    std::optional<std::int64_t> UserId;

    // Goes out once the call in hand is kept, and before its reply: use Call::Later for what must follow that.
    // A connection that has ended ignores it.
    template <class... Parameters>
    void Push(const Shared::StreamingHub::HubMethod<void(Parameters...)>& push,
              const std::type_identity_t<Parameters>&... arguments)
    {
        SendOnceKept({.MethodId = push.Id, .Value = push.Pack(arguments...)});
    }

    void Close();

private:
    using HubMessage = Shared::StreamingHub::HubMessage;

    void ReadNext();
    void Receive(const Bytes& bytes, int formerTries = 0);
    Bytes Run(const HubMessage& message, const std::string& path);
    void Send(const HubMessage& message);
    void SendOnceKept(HubMessage message);
    void TellDisconnect();

    GameServer& _server;
    std::shared_ptr<IncomingCall> _stream;
};

} // namespace Server
