#pragma once

#include "engine/net/Headers.h"
#include "engine/tasks/Task.h"
#include "shared/api/Method.h"

// One call on its way through the filters.
struct CallContext {
    using Transform = std::function<Bytes(ByteView)>;

    static Bytes Unchanged(ByteView bytes) { return {bytes.begin(), bytes.end()}; }

    Shared::Services::MethodInfo Method;
    Headers RequestHeaders;

    // Applied to the bytes of each attempt.
    Transform TransformRequest = Unchanged;
    Transform TransformReply = Unchanged;

    // Known once an attempt has succeeded.
    Headers ReplyHeaders;
};

// Something that happens around every call to the game server. Filters are shared objects, so a call goes on when
// the screen that made it is gone.
class CallFilter : public std::enable_shared_from_this<CallFilter> {
public:
    // The rest of the chain, and at its end the server. A filter may run it more than once.
    using Next = std::function<Task<>()>;

    virtual ~CallFilter() = default;
    virtual Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) = 0;
};
