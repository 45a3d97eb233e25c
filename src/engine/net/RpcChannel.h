#pragma once

#include "core/Bytes.h"
#include "engine/net/Headers.h"
#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"

namespace Engine {

class RpcConnection;
class RpcStream;

using RpcOption = std::pair<const char*, int>;

struct RpcReply {
    Bytes Body;
    Engine::Headers Headers; // the headers that the server sent before the body
};

// The client's side of a connection to one gRPC server, over TLS. Messages are bytes, which the channel does not
// interpret. The first call opens the connection. If the connection is lost, the next call opens it again.
class RpcChannel : public std::enable_shared_from_this<RpcChannel> {
public:
    // `target` is "host:port", `roots` the PEM text of the certificates to trust.
    RpcChannel(std::string target, std::string roots, std::span<const RpcOption> options);

    const std::string& Target() const { return _target; }

    // `path` is "/Service/Method". There is no time limit. Fails with RpcError.
    Task<RpcReply> CallAsync(std::string path, Headers headers, Bytes body);

    std::shared_ptr<RpcStream> OpenStream(const std::string& path);

    // Ends all calls and streams that are under way, with the status Cancelled, and waits until they have ended. From
    // then on, new calls and streams fail with this status.
    Task<> CloseAsync();

private:
    RpcConnection& Connection() const;

    std::string _target;
    std::shared_ptr<RpcConnection> _connection; // null once closed
    int _underWay = 0;
};

} // namespace Engine
