#pragma once

#include "core/Bytes.h"
#include "engine/net/RpcError.h"
#include "engine/streams/Event.h"

namespace Engine {

class RpcWire;

// A duplex call, in which client and server can send messages at any time. It is made by RpcChannel::OpenStream(), and
// closed when the last reference to it goes.
class RpcStream {
public:
    ~RpcStream();

    // Sends the message after all earlier ones. When the stream has ended, the message is dropped.
    void Write(Bytes message);

    // Tells the server that no more messages will follow those already written. When the server ends the stream in
    // turn, OnEnd is raised.
    void Close();

    Event<const Bytes&> OnMessage;

    // Raised once, after the last message. The status is Ok when the server has ended the stream normally.
    Event<const RpcError&> OnEnd;

private:
    friend class RpcChannel;

    std::shared_ptr<RpcWire> _wire; // released when the stream ends, because a wire keeps the socket open
};

} // namespace Engine
