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

// One connection to a room server: numbers the calls, matches the replies to them, and hands pushes to a receiver.
// Once it has ended it stays so; a new room takes a new client.
class MultiLiveHubClient : public MultiLiveHubCalls, public std::enable_shared_from_this<MultiLiveHubClient> {
public:
    // The channel comes from ApiClient::CreateChannel. Calls can be made at once.
    static std::shared_ptr<MultiLiveHubClient> Connect(RpcChannel& channel,
                                                       std::shared_ptr<IMultiLiveHubReceiver> receiver);

    // Ends the connection, and with it the calls that still wait, as cancelled.
    Task<> DisposeAsync();

    // Done when the connection has ended, for whatever reason.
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
    std::shared_ptr<RpcStream> _stream; // null once it has ended
    std::shared_ptr<IMultiLiveHubReceiver> _receiver;
    std::map<std::int32_t, PendingCall> _pending;
    std::int32_t _lastMessageId = 0;
    Completion<> _disconnected;
};

} // namespace Shared::StreamingHub
