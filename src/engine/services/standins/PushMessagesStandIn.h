#pragma once

#include "engine/services/PushMessages.h"
#include "engine/services/standins/StandIn.h"

namespace Engine {

class PushMessagesStandIn : public PushMessages, public StandIn<PushMessagesStandIn> {
public:
    void Start(std::string_view applicationId) override;
    std::string SubscriptionId() override;

    // Acts as if a server had sent this message. It is received at the start of the next frame, if Start() has been
    // called.
    void Deliver(std::string title, std::string body);

private:
    bool _isStarted = false;
};

} // namespace Engine
