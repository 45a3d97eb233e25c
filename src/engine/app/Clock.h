#pragma once

#include "core/Date.h"
#include "engine/app/TimeBase.h"

#include <cstdint>

// The engine's clock. Normally it follows the machine's clock. In tests and other automatic runs it is stepped, so that
// every frame lasts equally long. The times in seconds change once per frame, and a frame that took longer than 0.1
// seconds counts as 0.1 seconds.
namespace Engine::Clock {

// The largest rounding error of a sum of frame times, in seconds. When only this much is left of a duration, the
// duration counts as over.
constexpr double Tolerance = 1e-6;

// 0 before the first frame.
std::int64_t FrameNumber();

// Time() is the game time in seconds: real time multiplied by the time scale. Delta() is the game time since the last
// frame. It is 0 while the time scale is 0, so never divide by it without a check.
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

// Sets how fast the game time runs: 1 is the normal speed, and 0 stops it. Takes effect from the next frame on. Values
// below 0 count as 0.
void SetScale(float scale);
float Scale();

// Frames per second.
void SetTargetRate(int rate);
int TargetRate();

// Switches to the stepped clock, whose date begins at the machine's present date. From now on each frame lasts exactly
// 1 / TargetRate() seconds, and AwaitNextFrame() no longer sleeps.
void UseSteps();
bool IsStepped();

// Switches to the stepped clock, and sets its date. Local time is ahead of `utcNow` by `localOffset`.
void SetSteppedDate(Date utcNow, TimeSpan localOffset = {});

// Switches to the stepped clock, and runs the given number of frames.
void Step(int frames = 1);

// Only the engine calls these: Advance() in each frame, RestartSceneTime() when a scene is loaded, and
// ForgetLastFrame() after a pause, so that the pause does not count as a long frame.
void Advance();
void RestartSceneTime();
void ForgetLastFrame();

// Sleeps until the next frame is due at the target rate. Returns at once under the stepped clock.
void AwaitNextFrame();

} // namespace Engine::Clock
