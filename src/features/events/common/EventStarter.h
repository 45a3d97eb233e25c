#pragma once

#include "engine/tasks/Task.h"

enum class EventType;
struct EventMaster;

// Returns the event of this type, for starters and tests of its screens. If the event is not running now, the server's
// clock is set back to the latest week in which it was.
Task<const EventMaster*> BeginEventAsync(EventType type);
