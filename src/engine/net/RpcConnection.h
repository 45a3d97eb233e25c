#pragma once

#include "engine/net/RpcChannel.h"

// What RpcChannel and RpcStream need of gRPC. The methods belong to the main thread; the functions given to them are
// called on the transport's thread.
namespace Engine {

struct RpcOutcome {
    RpcStatus Status = RpcStatus::Ok;
    std::string Detail;
    RpcReply Reply;
};

// The sending half of a duplex call.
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

    // The socket closes with the last of the calls and streams.
    virtual void CancelAll() = 0;
};

} // namespace Engine
