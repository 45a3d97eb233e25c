#pragma once

// The implementation of streams. It knows values only by their address, so that little code is compiled for each type
// of value.

#include "engine/base/HandlerList.h"
#include "engine/base/Ref.h"

#include <functional>
#include <memory>

namespace Engine::Detail {

struct StreamSource {
    virtual ~StreamSource() = default;
    virtual Subscription Subscribe(Owner* owner, ErasedFunction subscriber) = 0;
};

using Connector = std::function<void(Ref<Owner> scope, ErasedFunction emit)>;

// Makes a stream for an operator such as Stream::Where(), or for a function such as Watch(). For each subscription to
// the new stream, `connect` is called once. `connect` subscribes to the other streams or events from which the values
// come, and passes each value of the new stream to `emit`. `scope` ends with the subscription, so everything that
// `connect` starts must belong to `scope`.
std::shared_ptr<StreamSource> MakeDerivedSource(Connector connect);

// Calls the function once per frame, in FrameStep::Tasks, until one of the two owners is destroyed.
void CallEachFrame(Ref<Owner> scope, Ref<Owner> watcher, std::function<void()> look);

// Calls the function once per frame, at the end of FrameStep::Late, until the scope is destroyed.
void CallAfterLateUpdates(Ref<Owner> scope, std::function<void()> flush);

class PropertySource : public StreamSource {
public:
    Subscription Subscribe(Owner* owner, ErasedFunction subscriber) override;
    void Notify();

protected:
    // Must pass a copy of the value, because the subscriber may give the stream a new value while it still uses the old
    // one.
    virtual void CallWithValue(Handler& subscriber) = 0;

private:
    void Tell(Handler& subscriber);
    void UpdateSubscribers();

    HandlerList _subscribers;
    std::uint64_t _version = 1;
    bool _isDelivering = false;
};

} // namespace Engine::Detail
