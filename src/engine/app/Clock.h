#pragma once

#include "core/Date.h"
#include "engine/app/TimeBase.h"

#include <cstdint>

// The engine's one clock. In the game it follows the machine; in tests and for pictures it is stepped.
// Its readings move once per frame, and a frame counts for at most 0.1 seconds.
namespace Engine::Clock {

// By how many seconds summed frame times may fall short of a duration and still have reached it.
constexpr double Tolerance = 1e-6;

// 0 before the first frame.
std::int64_t FrameNumber();

// Real time × time scale. Delta is 0 while the scale is: guard divisions.
double Time();
float Delta();

double RealTime();
float RealDelta();

// For sums over many frames.
double ExactDelta(TimeBase timeBase);

// As Time, but 0 whenever a scene was loaded.
double SceneTime();

// The machine's clock; stepped, a set date that moves along.
Date UtcNow();
Date LocalNow();

// Acts from the next frame. Below 0 counts as 0.
void SetScale(float scale);
float Scale();

// Frames per second.
void SetTargetRate(int rate);
int TargetRate();

// From now on each frame lasts exactly 1 ÷ rate and nothing sleeps. The date goes on from where it stands.
void UseSteps();
bool IsStepped();

// Sets the date of the stepped clock. Local time is ahead of it by the offset.
void SetSteppedDate(Date utcNow, TimeSpan localOffset = {});

// Runs that many frames under the stepped clock.
void Step(int frames = 1);

// For the engine: the clock's step of a frame; a scene was loaded; the program was paused.
void Advance();
void RestartSceneTime();
void ForgetLastFrame();

// Sleeps until the next frame is due at the target rate. Returns at once when stepped.
void AwaitNextFrame();

} // namespace Engine::Clock
