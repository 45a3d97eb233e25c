#include "engine/services/standins/PushMessagesStandIn.h"

#include "engine/app/WorkQueue.h"
#include "engine/services/standins/DeviceStandIn.h"

namespace Engine {

PushMessages& PushMessages::Get()
{
    return PushMessagesStandIn::Instance();
}

void PushMessagesStandIn::Start(std::string_view)
{
    Note("Start");
    _isStarted = true;
}

std::string PushMessagesStandIn::SubscriptionId()
{
    Note("SubscriptionId");
    return _isStarted ? DeviceStandIn::KeptIdentifier("push-id") : "";
}

void PushMessagesStandIn::Deliver(std::string title, std::string body)
{
    if (_isStarted)
        WorkQueue::Post(
            [this, message = PushMessage{std::move(title), std::move(body)}] { OnReceived.Invoke(message); });
}

} // namespace Engine
