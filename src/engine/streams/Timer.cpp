#include "engine/streams/Timer.h"

#include "core/Log.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"

#include <cmath>
#include <stdexcept>

namespace Engine {

struct Timer::State {
    void Tick()
    {
        if (Clock::FrameNumber() == startFrame)
            return;
        passed += Clock::ExactDelta(timeBase);
        if (passed + Clock::Tolerance < period)
            return;
        passed -= period * std::floor((passed + Clock::Tolerance) / period);
        if (!repeats)
            ticking.End();
        function();
    }

    std::function<void()> function;
    double period;
    TimeBase timeBase;
    bool repeats;
    std::int64_t startFrame = Clock::FrameNumber();
    double passed = 0;
    Subscription ticking = {};
};

namespace {

Timer Start(Owner* owner, Timer::State settings)
{
    const auto state = std::make_shared<Timer::State>(std::move(settings));
    state->ticking = Frame::Hook(FrameStep::Tweens, owner, [state] { state->Tick(); });
    return Timer(state);
}

} // namespace

void Timer::Stop() const
{
    if (const auto state = _state.lock())
        state->ticking.End();
}

bool Timer::IsActive() const
{
    const auto state = _state.lock();
    return state && state->ticking.IsActive();
}

Timer Every(Owner* owner, float seconds, std::function<void()> function, Begin begin, TimeBase timeBase)
{
    if (!(seconds > 0))
        throw std::invalid_argument("A repeating timer needs a period above 0");
    const auto shared = std::make_shared<std::function<void()>>(std::move(function));
    const Timer timer = Start(owner, {[shared] { (*shared)(); }, seconds, timeBase, true});
    if (begin == Begin::Now && timer.IsActive())
        RunGuarded(*shared);
    return timer;
}

Timer After(Owner* owner, float seconds, std::function<void()> function, TimeBase timeBase)
{
    if (seconds > 0)
        return Start(owner, {std::move(function), seconds, timeBase, false});
    if (Detail::IsAlive(owner))
        RunGuarded(function);
    return {};
}

} // namespace Engine
