#pragma once

#include "engine/base/Owner.h"
#include "engine/tasks/Completion.h"
#include "net/hub/IMultiLiveHubReceiver.h"
#include "net/hub/MultiLiveHubCalls.h"

namespace Engine {
class RpcChannel;
class RpcStream;
} // namespace Engine

namespace Shared::StreamingHub {

// Thrown by a call on a hub client whose connection has ended.
class HubDisposedError : public std::runtime_error {
public:
    HubDisposedError() : std::runtime_error("The connection to the room has ended") {}
};

// One connection to a room server. Each call has an id, and its reply has the same id. All other messages from the
// server are passed to the receiver. A client whose connection has ended cannot be used again: create a new one for the
// next room.
class MultiLiveHubClient : public MultiLiveHubCalls, public std::enable_shared_from_this<MultiLiveHubClient> {
public:
    // `channel` leads to the room server, see ApiClient::CreateChannel. Calls can be made at once, before the
    // connection is established.
    static std::shared_ptr<MultiLiveHubClient> Connect(RpcChannel& channel,
                                                       std::shared_ptr<IMultiLiveHubReceiver> receiver);

    // Ends the connection. Calls that still wait for a reply end as cancelled.
    Task<> DisposeAsync();

    // Returns a task that is done when the connection has ended, for whatever reason.
    Task<> WaitForDisconnect() const { return _disconnected.Get(); }

private:
    struct PendingCall {
        std::int32_t MethodId;
        Completion<Bytes> Reply;
    };

    Task<Bytes> SendAsync(std::int32_t methodId, Bytes argument) override;
    void Receive(ByteView bytes);
    void Answer(HubMessage reply, std::exception_ptr readError);
    void Dispatch(const HubMessage& push);
    void End();

    Owner _listening;
    std::shared_ptr<RpcStream> _stream; // null once the connection has ended
    std::shared_ptr<IMultiLiveHubReceiver> _receiver;
    std::map<std::int32_t, PendingCall> _pending;
    std::int32_t _lastMessageId = 0;
    Completion<> _disconnected;
};

} // namespace Shared::StreamingHub
