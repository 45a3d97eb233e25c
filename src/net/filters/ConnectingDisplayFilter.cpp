#include "net/filters/ConnectingDisplayFilter.h"

#include "engine/base/OnExit.h"
#include "engine/scene/Scenes.h"
#include "net/ConnectingIndicator.h"

Task<> ConnectingDisplayFilter::SendAsync(std::shared_ptr<CallContext> context, Next next)
{
    if (!_indicator)
        _indicator = FindFirst<ConnectingIndicator>();
    if (!_indicator)
        throw std::runtime_error(
            fmt::format("{} cannot be called before the layout {} is loaded", context->Method.Path, CanvasName));

    _indicator->SetCalling(true);
    const OnExit hide([this] { _indicator->SetCalling(false); });
    co_await next();
}
