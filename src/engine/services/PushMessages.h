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

    // No messages are received before this is called.
    virtual void Start(std::string_view applicationId) = 0;
    // The id by which a server can reach this device. Empty until Start() is called.
    virtual std::string SubscriptionId() = 0;

    Event<PushMessage> OnReceived;
};

} // namespace Engine
