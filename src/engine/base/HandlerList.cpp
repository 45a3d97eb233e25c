#include "engine/base/HandlerList.h"

#include "core/Log.h"

#include <algorithm>
#include <utility>

namespace Engine::Detail {

void Handler::Call(const void* value)
{
    if (_hasEnded)
        return;
    ++_runningCalls;
    RunGuarded([&] { _function(value); });
    if (--_runningCalls == 0 && _hasEnded)
        DropFunction();
}

void Handler::End()
{
    _hasEnded = true;
    Unlink();
    if (_runningCalls == 0)
        DropFunction();
}

void Handler::DropFunction()
{
    // Moves the function out of the handler, and then destroys the function. Destroying what it has captured may also
    // destroy the handler and its list.
    const ErasedFunction dropped = std::exchange(_function, nullptr);
}

HandlerList::~HandlerList()
{
    for (const auto& handler : std::exchange(_handlers, {})) {
        if (_endsLayoutHandlers || !handler->isFromLayout)
            handler->End();
    }
}

std::shared_ptr<Handler> HandlerList::Add(Owner* owner, ErasedFunction function, int order)
{
    auto handler = std::make_shared<Handler>(std::move(function));
    if (!IsAlive(owner)) {
        handler->End();
        return handler;
    }
    handler->order = order;
    handler->AttachTo(*owner);
    if (_handlers.size() == _handlers.capacity())
        Tidy();
    if (!_handlers.empty() && _handlers.back()->order > order)
        _isSorted = false;
    _handlers.push_back(handler);
    return handler;
}

void HandlerList::Deliver(const void* value)
{
    Tidy();
    const Walk walk(*this);
    for (std::size_t index = 0, count = _handlers.size(); index < count; ++index)
        _handlers[index]->Call(value);
}

std::shared_ptr<HandlerList> HandlerList::ShareLayoutHandlers()
{
    auto successor = std::make_shared<HandlerList>();
    for (const auto& handler : _handlers) {
        if (handler->isFromLayout)
            successor->_handlers.push_back(handler);
    }
    _endsLayoutHandlers = false;
    return successor;
}

bool HandlerList::HasAny() const
{
    return std::ranges::any_of(_handlers, [](const auto& handler) { return !handler->HasEnded(); });
}

void HandlerList::Tidy()
{
    if (_walks > 0)
        return;
    std::erase_if(_handlers, [](const auto& handler) { return handler->HasEnded(); });
    if (!std::exchange(_isSorted, true))
        std::ranges::stable_sort(_handlers, {}, [](const auto& handler) { return handler->order; });
}

} // namespace Engine::Detail
