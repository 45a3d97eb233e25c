#pragma once

#include "core/Bytes.h"
#include "engine/net/RpcError.h"
#include "engine/streams/Event.h"

namespace Engine {

class RpcWire;

// A duplex call, made by RpcChannel::OpenStream. Letting go of it closes it.
class RpcStream {
public:
    ~RpcStream();

    // Messages go out one after another, in the order given. After the end they are dropped.
    void Write(Bytes message);

    // Tells the server, behind what was written, that nothing more will come. OnEnd follows when it agrees.
    void Close();

    Event<const Bytes&> OnMessage;

    // Told once, after the last message. The status is Ok when the server ended the stream in order.
    Event<const RpcError&> OnEnd;

private:
    friend class RpcChannel;

    std::shared_ptr<RpcWire> _wire; // null after the end, for it would keep the socket open
};

} // namespace Engine
