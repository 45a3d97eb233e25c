#include "net/filters/ConnectingDisplayFilter.h"

#include "engine/base/OnExit.h"
#include "engine/canvas/Canvas.h"

Task<> ConnectingDisplayFilter::SendAsync(std::shared_ptr<CallContext> context, Next next)
{
    if (!_canvas)
        _canvas = Canvas::Named(CanvasName);
    if (!_canvas)
        throw std::runtime_error(fmt::format("{} needs a canvas named {}", context->Method.Path, CanvasName));

    _canvas->SetEnabled(true);
    const OnExit hide([this] { _canvas->SetEnabled(false); });
    co_await next();
}
