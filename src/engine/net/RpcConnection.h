#pragma once

#include "engine/net/RpcChannel.h"

// The interface to gRPC, for RpcChannel and RpcStream only. All functions in this file must be called on the main
// thread. Their callbacks run on the thread that serves all connections.
namespace Engine {

struct RpcOutcome {
    RpcStatus Status = RpcStatus::Ok;
    std::string Detail;
    RpcReply Reply;
};

// Sends the messages of one duplex call. Messages from the server arrive at the `onMessage` of RpcConnection::Open().
class RpcWire {
public:
    virtual ~RpcWire() = default;
    virtual void Write(Bytes message) = 0;
    virtual void Close() = 0;
};

class RpcConnection {
public:
    using EndHandler = std::move_only_function<void(RpcOutcome)>;

    static std::shared_ptr<RpcConnection> Make(std::string target, std::string roots, std::span<const RpcOption>);

    virtual ~RpcConnection() = default;

    virtual void Call(const std::string& path, const Headers& headers, const Bytes& body, EndHandler onEnd) = 0;
    virtual std::shared_ptr<RpcWire> Open(const std::string& path, std::function<void(Bytes)> onMessage,
                                          EndHandler onEnd) = 0;

    // Cancels all calls and streams. The socket is closed when the last of them has ended.
    virtual void CancelAll() = 0;
};

} // namespace Engine
