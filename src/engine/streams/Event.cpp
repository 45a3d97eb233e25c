#include "engine/streams/Event.h"

namespace Engine {

Subscription EventBase::AddFromLayout(Owner* owner, std::function<void()> listener)
{
    if (!_listeners)
        _listeners = std::make_shared<Detail::HandlerList>();
    const auto handler = _listeners->Add(owner, [listener = std::move(listener)](const void*) { listener(); });
    handler->isFromLayout = true;
    return Subscription(handler);
}

void EventBase::RemoveAll()
{
    // The removed listeners end when the old list is destroyed. If Invoke() is running, it holds the old list, and
    // still calls all of these listeners first.
    if (_listeners)
        const auto removed = std::exchange(_listeners, _listeners->ShareLayoutHandlers());
}

Subscription EventBase::AddErased(Owner* owner, Detail::ErasedFunction listener)
{
    if (!_listeners)
        _listeners = std::make_shared<Detail::HandlerList>();
    return Subscription(_listeners->Add(owner, std::move(listener)));
}

void EventBase::InvokeErased(const void* arguments) const
{
    if (const auto listeners = _listeners)
        listeners->Deliver(arguments);
}

} // namespace Engine
