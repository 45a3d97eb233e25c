#pragma once

#include "engine/streams/Event.h"

#include <string>
#include <string_view>

namespace Engine {

struct PushMessage {
    std::string Title;
    std::string Body;
};

// Messages that a server sends to this device through the push service. The game shows them itself.
class PushMessages {
public:
    static PushMessages& Get();
    virtual ~PushMessages() = default;

    // Nothing arrives before this.
    virtual void Start(std::string_view applicationId) = 0;
    // What a server needs to reach this device; empty before the start.
    virtual std::string SubscriptionId() = 0;

    Event<PushMessage> OnReceived;
};

} // namespace Engine
