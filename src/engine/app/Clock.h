#pragma once

#include "core/Date.h"
#include "engine/app/TimeBase.h"

#include <cstdint>

// The engine's only clock. Normally it follows the machine's clock. In tests and other automatic runs it is stepped, so
// that every frame lasts equally long. Its values change once per frame, and a frame counts for at most 0.1 seconds.
namespace Engine::Clock {

// The largest rounding error of a sum of frame times, in seconds. A duration counts as over as soon as no more than
// this is left of it.
constexpr double Tolerance = 1e-6;

// 0 before the first frame.
std::int64_t FrameNumber();

// Game time in seconds: real time multiplied by the time scale. While the scale is 0, Delta() is 0 too, so never divide
// by Delta() without a check.
double Time();
float Delta();

double RealTime();
float RealDelta();

// Delta() or RealDelta() with double precision, for sums over many frames.
double ExactDelta(TimeBase timeBase);

// Like Time(), but begins again at 0 whenever a scene is loaded.
double SceneTime();

// The date and time of the machine. The stepped clock has a date of its own, which advances with the frames.
Date UtcNow();
Date LocalNow();

// Takes effect from the next frame on. Values below 0 count as 0.
void SetScale(float scale);
float Scale();

// Frames per second.
void SetTargetRate(int rate);
int TargetRate();

// Switches to the stepped clock. From now on each frame lasts exactly 1 / TargetRate() seconds, and AwaitNextFrame() no
// longer sleeps. The date goes on from the present one.
void UseSteps();
bool IsStepped();

// Switches to the stepped clock, and sets its date. Local time is ahead of `utcNow` by `localOffset`.
void SetSteppedDate(Date utcNow, TimeSpan localOffset = {});

// Switches to the stepped clock, and runs that many frames.
void Step(int frames = 1);

// Only the engine calls these: Advance() in each frame, RestartSceneTime() when a scene is loaded, and
// ForgetLastFrame() after a pause, so that the pause does not count as a long frame.
void Advance();
void RestartSceneTime();
void ForgetLastFrame();

// Sleeps until the next frame is due at the target rate. Returns at once under the stepped clock.
void AwaitNextFrame();

} // namespace Engine::Clock
