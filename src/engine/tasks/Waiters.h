#pragma once

#include "engine/tasks/Task.h"

namespace Engine {

// Whether a coroutine waits for the task that would be cancelled if this owner, and all within it, ended now.
bool IsAwaitedWithin(const Task<>& task, const Owner& owner);

} // namespace Engine
