#pragma once

#include "framework/input/InputBlockController.h"

// Lets the player answer a popup while the input is blocked, for example during a change of screen. Afterwards the
// input is blocked again.
//
//     co_await WithInputAsync([] { return Popup().ShowOkPopupAsync(CommonTextType::EventEnded); });
template <std::invocable Ask> std::invoke_result_t<Ask> WithInputAsync(Ask ask)
{
    const auto released = InputBlockController::ForceReleaseTemporary();
    co_return co_await ask();
}
