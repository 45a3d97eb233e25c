#pragma once

#include "engine/base/HandlerList.h"
#include "engine/tasks/Completion.h"

#include <tuple>
#include <type_traits>

namespace Engine {

// The part of an event that does not depend on the types of its arguments.
class EventBase {
public:
    // Adds a listener that is named in a layout. RemoveAll() does not remove it, because it belongs to the layout.
    Subscription AddFromLayout(Owner* owner, std::function<void()> listener);

    // Removes all listeners except those that layouts have added. If the event is being raised at the moment, the
    // removed listeners are still called this time.
    void RemoveAll();

    bool HasListeners() const { return _listeners && _listeners->HasAny(); }

protected:
    EventBase() = default;
    EventBase(EventBase&&) = default;
    EventBase& operator=(EventBase&&) = default;

    Subscription AddErased(Owner* owner, Detail::ErasedFunction listener);
    void InvokeErased(const void* arguments) const;

private:
    std::shared_ptr<Detail::HandlerList> _listeners;
};

// Calls its listeners in the order in which they were added. A listener may hide or destroy the widget that has the
// event, or replace the event's listeners. Invoke() still goes on with the listeners that the event had when Invoke()
// began, except those whose owner has been destroyed.
template <class... Arguments> class Event : public EventBase {
    using Packed = std::tuple<const Arguments&...>;

public:
    // The listener takes the event's arguments, or none.
    template <class Listener> Subscription Add(Owner* owner, Listener listener)
    {
        return AddErased(owner, [listener = std::move(listener)]([[maybe_unused]] const void* packed) mutable {
            if constexpr (sizeof...(Arguments) > 0 && std::is_invocable_v<Listener&, const Arguments&...>)
                std::apply(listener, *static_cast<const Packed*>(packed));
            else
                listener();
        });
    }

    void Invoke(Arguments... arguments) const
    {
        const Packed packed(arguments...);
        InvokeErased(&packed);
    }

    // Waits for the next Invoke(), and returns the event's argument when it has exactly one. The task is cancelled when
    // the owner or the event is destroyed.
    auto Next(Owner* owner, const CancelToken& token = {})
    {
        using Value =
            std::conditional_t<sizeof...(Arguments) == 1,
                               std::remove_cvref_t<std::tuple_element_t<0, std::tuple<Arguments..., int>>>, void>;
        const Completion<Value> next(owner, token);
        const auto listening = std::make_shared<Subscription>();
        *listening = Add(owner, [next, listening]([[maybe_unused]] const Arguments&... arguments) {
            listening->End();
            if constexpr (std::is_void_v<Value>)
                next.Complete();
            else
                next.Complete(arguments...);
        });
        return next.Get();
    }
};

} // namespace Engine
