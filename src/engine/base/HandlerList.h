#pragma once

#include "engine/base/Subscription.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

namespace Engine::Detail {

// Takes the address of what is delivered; the typed front of an event or a stream knows what lies there.
using ErasedFunction = std::function<void(const void*)>;

// One function in a list of handlers. Its captures go as soon as it has ended, but never while it runs.
class Handler final : public Attachment {
public:
    explicit Handler(ErasedFunction function) : _function(std::move(function)) {}

    // Logs what the function throws. Does nothing once ended.
    void Call(const void* value);
    void End() override;
    bool HasEnded() const { return _hasEnded; }

    int order = 0;
    bool isFromTemplate = false;
    std::uint64_t heardVersion = 0;

private:
    void DropFunction();

    ErasedFunction _function;
    int _runningCalls = 0;
    bool _hasEnded = false;
};

// The handlers of one event or stream, by order and then by age. Whoever delivers keeps the list alive meanwhile.
class HandlerList {
public:
    HandlerList() = default;
    HandlerList(const HandlerList&) = delete;
    HandlerList& operator=(const HandlerList&) = delete;
    ~HandlerList();

    // The handler has ended already when its owner has.
    std::shared_ptr<Handler> Add(Owner* owner, ErasedFunction function, int order = 0);

    // Calls those that are there now; who is added meanwhile hears the next delivery.
    void Deliver(const void* value);

    // A new list that takes over the handlers from templates. This one still calls them, but no longer ends them.
    std::shared_ptr<HandlerList> ShareTemplateHandlers();

    bool HasAny() const;
    const std::vector<std::shared_ptr<Handler>>& All() const { return _handlers; }

    // While one of these lives, handlers keep their index in All().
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
    bool _endsTemplateHandlers = true;
};

} // namespace Engine::Detail
