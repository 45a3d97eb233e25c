#pragma once

// The insides of streams. They know values only by address, so that little code is made for each type of value.

#include "engine/base/HandlerList.h"
#include "engine/base/Ref.h"

#include <functional>
#include <memory>

namespace Engine::Detail {

struct StreamSource {
    virtual ~StreamSource() = default;
    virtual Subscription Subscribe(Owner* owner, ErasedFunction subscriber) = 0;
};

// Sets up one subscription to a stream that is made from others. What it starts, it starts with `scope` as owner.
using Connector = std::function<void(Ref<Owner> scope, ErasedFunction emit)>;
std::shared_ptr<StreamSource> MakeDerivedSource(Connector connect);

// Has the function called once per frame, when watched values are looked at, until one of the two owners ends.
void CallEachFrame(Ref<Owner> scope, Ref<Owner> watcher, std::function<void()> look);

// Has the function called once per frame, after the late updates.
void CallAfterLateUpdates(Ref<Owner> scope, std::function<void()> flush);

class PropertySource : public StreamSource {
public:
    Subscription Subscribe(Owner* owner, ErasedFunction subscriber) override;
    void Notify();

protected:
    // With a copy of the value, since the subscriber may set another.
    virtual void CallWithValue(Handler& subscriber) = 0;

private:
    void Tell(Handler& subscriber);
    void TellAllWhoAreBehind();

    HandlerList _subscribers;
    std::uint64_t _version = 1;
    bool _isDelivering = false;
};

} // namespace Engine::Detail
