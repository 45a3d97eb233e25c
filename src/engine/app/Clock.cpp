#include "engine/app/Clock.h"

#include "engine/app/Frame.h"
#include "engine/app/FrameMoment.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <optional>
#include <thread>
#include <utility>

namespace Engine::Clock {

namespace {

using Machine = std::chrono::steady_clock;
using Seconds = std::chrono::duration<double>;

// The most that one frame can add to the clock, in seconds. Motions therefore do not jump ahead after a hitch.
constexpr double LongestFrame = 0.1;

struct SteppedDate {
    Date utc;
    TimeSpan localOffset;
    double realTime; // RealTime() when the date was set
};

struct Readings {
    std::int64_t frameNumber = 0;
    double time = 0;
    double delta = 0;
    double realTime = 0;
    double realDelta = 0;
    double sceneStart = 0;
    float scale = 1;
    int targetRate = 60;
    std::optional<Machine::time_point> lastFrame;
    Machine::time_point nextFrameDue;
    std::optional<SteppedDate> stepped;
};

constinit Readings state;

double MeasureFrame()
{
    const double regular = 1.0 / state.targetRate;
    if (state.stepped)
        return regular;
    const auto now = FrameMoment::Get();
    const auto last = std::exchange(state.lastFrame, now);
    return last ? std::min(Seconds(now - *last).count(), LongestFrame) : regular;
}

} // namespace

std::int64_t FrameNumber()
{
    return state.frameNumber;
}

double Time()
{
    return state.time;
}

float Delta()
{
    return static_cast<float>(state.delta);
}

double RealTime()
{
    return state.realTime;
}

float RealDelta()
{
    return static_cast<float>(state.realDelta);
}

double ExactDelta(TimeBase timeBase)
{
    return timeBase == TimeBase::Game ? state.delta : state.realDelta;
}

double SceneTime()
{
    return state.time - state.sceneStart;
}

Date UtcNow()
{
    if (!state.stepped)
        return Date::MachineUtcNow();
    const double ticks = (state.realTime - state.stepped->realTime) * TimeSpan::TicksPerSecond;
    return state.stepped->utc + TimeSpan::FromTicks(std::llround(ticks));
}

Date LocalNow()
{
    return state.stepped ? UtcNow() + state.stepped->localOffset : Date::MachineLocalNow();
}

void SetScale(float scale)
{
    state.scale = std::max(0.0f, scale);
}

float Scale()
{
    return state.scale;
}

void SetTargetRate(int rate)
{
    state.targetRate = std::max(1, rate);
}

int TargetRate()
{
    return state.targetRate;
}

void UseSteps()
{
    if (state.stepped)
        return;
    constexpr std::int64_t TicksPerMinute = 60 * TimeSpan::TicksPerSecond;
    const Date utc = Date::MachineUtcNow();
    const double minutesAhead = static_cast<double>((Date::MachineLocalNow() - utc).Ticks()) / TicksPerMinute;
    SetSteppedDate(utc, TimeSpan::FromTicks(std::llround(minutesAhead) * TicksPerMinute));
}

bool IsStepped()
{
    return state.stepped.has_value();
}

void SetSteppedDate(Date utcNow, TimeSpan localOffset)
{
    state.stepped = {utcNow, localOffset, state.realTime};
}

void Step(int frames)
{
    UseSteps();
    for (int frame = 0; frame < frames; ++frame)
        Frame::Run();
}

void Advance()
{
    ++state.frameNumber;
    state.realDelta = MeasureFrame();
    state.realTime += state.realDelta;
    state.delta = state.realDelta * state.scale;
    state.time += state.delta;
}

void RestartSceneTime()
{
    state.sceneStart = state.time;
}

void ForgetLastFrame()
{
    state.lastFrame.reset();
}

void AwaitNextFrame()
{
    if (state.stepped)
        return;
    // A late frame begins at once, and the frame after it is due a full period later. Frames do not come faster to
    // catch up.
    const auto period = std::chrono::duration_cast<Machine::duration>(Seconds(1.0 / state.targetRate));
    state.nextFrameDue = std::max(state.nextFrameDue + period, Machine::now());
    std::this_thread::sleep_until(state.nextFrameDue);
}

} // namespace Engine::Clock
