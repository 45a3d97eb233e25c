#pragma once

#include "core/Bytes.h"

#include <functional>
#include <map>
#include <optional>
#include <string>

namespace Server {

using CallHeaders = std::map<std::string, std::string, std::less<>>;

// What a client sends about a call before its first message.
struct CallHead {
    std::string Path; // "ILiveService/FinishAsync"
    std::string Host; // the server's own address, as this client has called it
    CallHeaders Headers;
};

// How a call ends. The headers go out before the body, never as trailers.
struct CallReply {
    int Status = 0;
    std::string Detail;
    CallHeaders Headers;
    std::optional<Bytes> Body;
};

// A call or stream that a client has opened. Used on the main loop only.
class IncomingCall {
public:
    virtual ~IncomingCall() = default;

    virtual const CallHead& Head() const = 0;

    // Passes the next message to `onMessage`, or nothing once the client has stopped sending. Only one read may be
    // waiting at a time.
    virtual void Read(std::function<void(std::optional<Bytes>)> onMessage) = 0;

    // Finish() ends the call, after all messages that were written before it. From then on, Write() and Finish() do
    // nothing.
    virtual void Write(const Bytes& message) = 0;
    virtual void Finish(CallReply reply) = 0;

    // Breaks the connection of this call without an answer, as when a phone loses its signal. Used to simulate such
    // faults.
    virtual void ResetConnection() = 0;
};

} // namespace Server
