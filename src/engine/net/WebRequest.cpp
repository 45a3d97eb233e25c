#include "engine/net/WebRequest.h"

#include "core/Log.h"
#include "core/SteppedHeaders.h"
#include "engine/app/Clock.h"
#include "engine/base/OnExit.h"
#include "engine/net/WebTransfer.h"
#include "engine/tasks/Waits.h"

namespace Engine {

Task<WebResponse> SendAsync(WebRequest request)
{
    if (!request.Owner || request.Token.IsCancelled())
        co_await CancelHere();
    if (Clock::IsStepped())
        request.Headers[SteppedHeaders::Clock] = fmt::to_string(Clock::UtcNow().Ticks());

    const double start = Clock::RealTime();
    const auto transfer = WebTransfer::Start(request);
    const OnExit abort([transfer] { transfer->Abort(); });

    for (bool ended = false; !ended;) {
        co_await Until(request.Owner.Get(), [] { return true; }, request.Token);
        const double passed = Clock::RealTime() - start;
        const bool heldBack = transfer->HasEnded() && passed < transfer->HoldBackSeconds();
        const float progress = heldBack ? passed / transfer->HoldBackSeconds() : transfer->Progress();
        ended = transfer->HasEnded() && !heldBack;
        if (request.OnProgress)
            RunGuarded([&] { request.OnProgress(progress); });
    }
    co_return transfer->TakeResponse();
}

} // namespace Engine
