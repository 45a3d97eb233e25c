#include "engine/tasks/CancelToken.h"

#include "core/Log.h"
#include "engine/base/HandlerList.h"
#include "engine/tasks/TaskState.h"

#include <atomic>

namespace Engine {

struct Detail::CancelSignal {
    std::atomic<bool> isCancelled = false;
    std::unique_ptr<HandlerList> handlers;
};

bool CancelToken::IsCancelled() const
{
    return _signal && _signal->isCancelled;
}

Subscription CancelToken::OnCancel(Owner* owner, std::function<void()> function) const
{
    if (!_signal || !Detail::IsAlive(owner))
        return {};
    if (_signal->isCancelled) {
        RunGuarded(function);
        return {};
    }
    if (!_signal->handlers)
        _signal->handlers = std::make_unique<Detail::HandlerList>();
    return Subscription(_signal->handlers->Add(owner, [function = std::move(function)](const void*) { function(); }));
}

CancelSource::CancelSource()
{
    _token._signal = std::make_shared<Detail::CancelSignal>();
}

void CancelSource::Cancel()
{
    const auto signal = _token._signal;
    if (!signal || signal->isCancelled.exchange(true) || !signal->handlers)
        return;
    const auto handlers = std::move(signal->handlers);
    Detail::ResumeLoop loop(Detail::ResumeLoop::Collecting);
    handlers->Deliver(nullptr);
}

CancelToken CancelSource::Renew()
{
    Cancel();
    *this = CancelSource();
    return _token;
}

} // namespace Engine
