#pragma once

#include "engine/tasks/Task.h"

namespace Engine {

// Whether the task is awaited by a coroutine that would be cancelled if this owner, and everything inside it, were
// destroyed now.
bool IsAwaitedWithin(const Task<>& task, const Owner& owner);

} // namespace Engine
