#pragma once

#include "engine/tasks/Waits.h"
#include "framework/input/InputBlockController.h"

// Blocks the input for a moment. Call it when a question appears while the player is tapping all the time, as during a
// live or when turning pages. Otherwise the next tap would answer the question before the player has read it.
inline Task<> BlockInputBrieflyAsync(float seconds)
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await Delay(seconds, TimeBase::Real);
}
