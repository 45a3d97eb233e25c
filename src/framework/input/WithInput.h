#pragma once

#include "framework/input/InputBlockController.h"

// Lets the player answer a box while input is blocked, as it is during a change of screen. The blocks come back after.
//
//     co_await WithInputAsync([] { return Popup().ShowOkPopupAsync(CommonTextType::EventEnded); });
template <std::invocable Ask> std::invoke_result_t<Ask> WithInputAsync(Ask ask)
{
    const auto released = InputBlockController::ForceReleaseTemporary();
    co_return co_await ask();
}
