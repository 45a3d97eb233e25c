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
    std::string Host; // the server's address, as the client used it for this call
    CallHeaders Headers;
};

// The server's answer, with which a call ends. The headers are sent before the body, not as trailers.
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

    // Calls `onMessage` with the next message, or with nullopt once the client has stopped sending. Only one read may
    // be waiting at a time.
    virtual void Read(std::function<void(std::optional<Bytes>)> onMessage) = 0;

    // Finish() ends the call once all messages from earlier calls of Write() have been sent. After Finish(), further
    // calls of Write() and Finish() do nothing.
    virtual void Write(const Bytes& message) = 0;
    virtual void Finish(CallReply reply) = 0;

    // Breaks the connection of this call without an answer, as when a phone loses its signal. Used to simulate such
    // faults.
    virtual void ResetConnection() = 0;
};

} // namespace Server
