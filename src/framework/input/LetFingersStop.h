#pragma once

#include "engine/tasks/Waits.h"
#include "framework/input/InputBlockController.h"

// A question that comes up under fingers that are playing, or turning pages, would be answered before anybody has read
// it. Blocks the input until they have stopped.
inline Task<> LetFingersStopAsync(float seconds)
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await Delay(seconds, TimeBase::Real);
}
