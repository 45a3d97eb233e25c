#pragma once

// Waiting for frames, time, conditions and the end of an object. A wait that nobody holds any more is dropped.

#include "engine/app/TimeBase.h"
#include "engine/base/Ref.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

#include <functional>

namespace Engine {

Task<> NextFrame(CancelToken token = {});

// Ends in the frame in which it was started, when its picture has been drawn.
Task<> EndOfFrame();

// Ends in the first frame in which the summed frame times reach it; at once for 0 or less.
Task<> Delay(float seconds, TimeBase timeBase = TimeBase::Game, CancelToken token = {});
Task<> Delay(float seconds, CancelToken token);

// Tests once per frame and never at once, even if the condition holds already. Ends as cancelled with its owner.
Task<> Until(Owner* owner, std::function<bool()> condition, CancelToken token = {});

// The only wait that a destruction completes.
Task<> UntilDestroyed(Ref<Owner> object);

namespace Detail {
void RunFrameWaits();
void RunEndOfFrameWaits();
} // namespace Detail

} // namespace Engine
