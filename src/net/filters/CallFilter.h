#pragma once

#include "engine/net/Headers.h"
#include "engine/tasks/Task.h"
#include "shared/api/Method.h"

// The data of one call, which is handed from filter to filter.
struct CallContext {
    using Transform = std::function<Bytes(ByteView)>;

    static Bytes Unchanged(ByteView bytes) { return {bytes.begin(), bytes.end()}; }

    Shared::Services::MethodInfo Method;
    Headers RequestHeaders;

    // Each attempt passes the request through TransformRequest before sending it, and the reply through TransformReply
    // before reading it.
    Transform TransformRequest = Unchanged;
    Transform TransformReply = Unchanged;

    // Empty until an attempt has succeeded.
    Headers ReplyHeaders;
};

// A step through which every call to the game server passes, such as the encryption, or the popup after a failure.
class CallFilter : public std::enable_shared_from_this<CallFilter> {
public:
    // Passes the call on to the next filter, or to the server after the last one. A filter may call this more than
    // once, for example to try again.
    using Next = std::function<Task<>()>;

    virtual ~CallFilter() = default;
    virtual Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) = 0;
};
