#include "engine/streams/StreamSource.h"

#include "core/Log.h"
#include "engine/app/Frame.h"

#include <utility>

namespace Engine::Detail {

namespace {

// One subscription to the stream that an operator such as Stream::Where() returns. Everything that the operator starts
// for this subscription belongs to Inner(), and ends with the subscription.
class Scope final : public Attachment {
public:
    static std::shared_ptr<Scope> Open(Owner& owner)
    {
        auto scope = std::make_shared<Scope>();
        scope->_self = scope;
        scope->AttachTo(owner);
        return scope;
    }

    Owner* Inner() { return &_inner; }

    void End() override
    {
        const auto self = std::move(_self);
        Unlink();
        OwnerAccess::End(_inner);
    }

private:
    Owner _inner;
    std::shared_ptr<Scope> _self;
};

class DerivedSource final : public StreamSource {
public:
    explicit DerivedSource(Connector connect) : _connect(std::move(connect)) {}

    Subscription Subscribe(Owner* owner, ErasedFunction subscriber) override
    {
        if (!IsAlive(owner))
            return {};
        const auto scope = Scope::Open(*owner);
        const Ref<Owner> inner = scope->Inner();
        // The subscriber is shared, because operators copy `emit`, and all copies must use the same state of the
        // subscriber.
        auto emit = [inner, shared = std::make_shared<ErasedFunction>(std::move(subscriber))](const void* value) {
            if (inner)
                (*shared)(value);
        };
        RunGuarded([&] { _connect(inner, std::move(emit)); });
        return Subscription(scope);
    }

private:
    Connector _connect;
};

} // namespace

std::shared_ptr<StreamSource> MakeDerivedSource(Connector connect)
{
    return std::make_shared<DerivedSource>(std::move(connect));
}

void CallEachFrame(Ref<Owner> scope, Ref<Owner> watcher, std::function<void()> look)
{
    Frame::Hook(FrameStep::Tasks, scope.Get(), [watcher, look = std::move(look)] {
        if (watcher)
            look();
    });
}

void CallAfterLateUpdates(Ref<Owner> scope, std::function<void()> flush)
{
    Frame::Hook(FrameStep::Late, scope.Get(), std::move(flush), Frame::Last);
}

Subscription PropertySource::Subscribe(Owner* owner, ErasedFunction subscriber)
{
    const auto handler = _subscribers.Add(owner, std::move(subscriber));
    const std::uint64_t version = _version;
    const bool wasDelivering = std::exchange(_isDelivering, true);
    Tell(*handler);
    _isDelivering = wasDelivering;
    if (_version != version && !_isDelivering)
        UpdateSubscribers();
    return Subscription(handler);
}

void PropertySource::Notify()
{
    ++_version;
    if (!_isDelivering)
        UpdateSubscribers();
}

void PropertySource::Tell(Handler& subscriber)
{
    subscriber.receivedVersion = _version;
    CallWithValue(subscriber);
}

void PropertySource::UpdateSubscribers()
{
    const HandlerList::Walk walk(_subscribers);
    _isDelivering = true;
    std::size_t index = 0;
    while (index < _subscribers.All().size()) {
        Handler& subscriber = *_subscribers.All()[index++];
        if (subscriber.HasEnded() || subscriber.receivedVersion == _version)
            continue;
        Tell(subscriber);
        // If the subscriber has set a new value, the delivery begins again, so that all subscribers get the new value.
        if (subscriber.receivedVersion != _version)
            index = 0;
    }
    _isDelivering = false;
}

} // namespace Engine::Detail
