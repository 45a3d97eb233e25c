#pragma once

#include "core/Bytes.h"

#include <functional>
#include <map>
#include <optional>
#include <string>

namespace Server {

using CallHeaders = std::map<std::string, std::string, std::less<>>;

// What a client sent before its first message.
struct CallHead {
    std::string Path; // "ILiveService/FinishAsync"
    std::string Host; // the address under which the client knows us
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

    // Tells the next message, or nothing once the client has stopped sending. One read at a time.
    virtual void Read(std::function<void(std::optional<Bytes>)> onMessage) = 0;

    // Messages and the end go out in the order in which they were given. After the end both do nothing.
    virtual void Write(const Bytes& message) = 0;
    virtual void Finish(CallReply reply) = 0;

    // Resets the connection under the call, as a phone that enters a tunnel would experience it.
    virtual void ResetConnection() = 0;
};

} // namespace Server
