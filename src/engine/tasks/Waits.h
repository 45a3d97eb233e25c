#pragma once

// Tasks that wait for frames, time, a condition or the destruction of an object. A wait is dropped when no handle to it
// is left.

#include "engine/app/TimeBase.h"
#include "engine/base/Ref.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

#include <functional>

namespace Engine {

Task<> NextFrame(CancelToken token = {});

// Ends in the current frame, after the frame has been drawn.
Task<> EndOfFrame();

// Adds up the lengths of the frames from the next one on, and ends when the sum reaches `seconds`. For 0 or less, the
// task has already ended when the call returns.
Task<> Delay(float seconds, TimeBase timeBase = TimeBase::Game, CancelToken token = {});
Task<> Delay(float seconds, CancelToken token);

// Calls the condition once per frame, and ends when it holds. The first call comes in the next frame, even if the
// condition holds already. The task is cancelled when the owner is destroyed.
Task<> Until(Owner* owner, std::function<bool()> condition, CancelToken token = {});

// Is done when the object has been destroyed. All other waits are cancelled when their owner is destroyed.
Task<> UntilDestroyed(Ref<Owner> object);

namespace Detail {
void RunFrameWaits();
void RunEndOfFrameWaits();
} // namespace Detail

} // namespace Engine
