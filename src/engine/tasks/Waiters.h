#pragma once

#include "engine/tasks/Task.h"

namespace Engine {

// Whether destroying `owner`, with everything inside it, would cancel a coroutine that waits for this task.
bool IsAwaitedWithin(const Task<>& task, const Owner& owner);

} // namespace Engine
