#pragma once

#include "engine/base/Subscription.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

namespace Engine::Detail {

// The function of a handler. It takes a pointer to the delivered value. Only the event or stream that makes this
// function knows the type of the value.
using ErasedFunction = std::function<void(const void*)>;

// One function in a list of handlers. When the handler ends, everything that the function has captured is destroyed. If
// the function is running at that moment, this happens when it returns.
class Handler final : public Attachment {
public:
    explicit Handler(ErasedFunction function) : _function(std::move(function)) {}

    // Logs any exception from the function. Does nothing after End().
    void Call(const void* value);
    void End() override;
    bool HasEnded() const { return _hasEnded; }

    int order = 0;
    bool isFromLayout = false;
    std::uint64_t receivedVersion = 0;

private:
    void DropFunction();

    ErasedFunction _function;
    int _runningCalls = 0;
    bool _hasEnded = false;
};

// The handlers of one event or stream, sorted by `order`, then by the time at which they were added. The list must not
// be destroyed while Deliver() runs, so callers of Deliver() keep the list alive until it returns.
class HandlerList {
public:
    HandlerList() = default;
    HandlerList(const HandlerList&) = delete;
    HandlerList& operator=(const HandlerList&) = delete;
    ~HandlerList();

    // When the owner is null or destroyed, the returned handler has already ended.
    std::shared_ptr<Handler> Add(Owner* owner, ErasedFunction function, int order = 0);

    // Calls the handlers that are in the list now. A handler that is added meanwhile is called from the next delivery
    // on.
    void Deliver(const void* value);

    // Used by EventBase::RemoveAll(). Returns a new list with only the handlers that layouts have added. The event uses
    // the new list from then on, and the old list is destroyed, which ends all other handlers. If Deliver() is running,
    // its caller keeps the old list alive until Deliver() has called all handlers.
    std::shared_ptr<HandlerList> ShareLayoutHandlers();

    bool HasAny() const;
    const std::vector<std::shared_ptr<Handler>>& All() const { return _handlers; }

    // While a Walk exists, the handlers keep their indexes in All().
    class Walk {
    public:
        explicit Walk(HandlerList& list) : _list(list) { ++_list._walks; }
        Walk(const Walk&) = delete;
        ~Walk() { --_list._walks; }

    private:
        HandlerList& _list;
    };

private:
    void Tidy();

    std::vector<std::shared_ptr<Handler>> _handlers;
    int _walks = 0;
    bool _isSorted = true;
    bool _endsLayoutHandlers = true;
};

} // namespace Engine::Detail
