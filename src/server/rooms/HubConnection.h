#pragma once

#include "server/transport/IncomingCall.h"
#include "shared/streaminghub/HubMessage.h"

#include <memory>

namespace Server {

class GameServer;

// The stream between one client and the room server. The handlers of its calls find it in call.From().Connection.
class HubConnection : public std::enable_shared_from_this<HubConnection> {
public:
    // Begins to answer the calls that arrive on the stream, and goes on until the stream ends.
    static void Serve(GameServer& server, std::shared_ptr<IncomingCall> stream);

    HubConnection(GameServer& server, std::shared_ptr<IncomingCall> stream);

    // The user at the other end. A stream has no session, so a handler sets the user after it has checked the client's
    // join token. Until then, this is empty, and the client may only call methods that need no user.
    std::optional<std::int64_t> UserId;

    // Sends a message to the client. It goes out when the present call has been committed, but before the call's own
    // reply: use Call::Later for a message that must come after the reply. Does nothing if the connection has ended.
    template <class... Parameters>
    void Push(const Shared::StreamingHub::HubMethod<void(Parameters...)>& push,
              const std::type_identity_t<Parameters>&... arguments)
    {
        SendAfterCommit({.MethodId = push.Id, .Value = push.Pack(arguments...)});
    }

    // Ends the stream although its player has not left. The reason is only logged, and not sent to the client.
    void Close(std::string_view reason);

private:
    using HubMessage = Shared::StreamingHub::HubMessage;

    void ReadNext();
    void Receive(const Bytes& bytes, int formerTries = 0);
    Bytes Run(const HubMessage& message, const std::string& path);
    void Send(const HubMessage& message);
    void SendAfterCommit(HubMessage message);
    void TellDisconnect();

    GameServer& _server;
    std::shared_ptr<IncomingCall> _stream;
};

} // namespace Server
