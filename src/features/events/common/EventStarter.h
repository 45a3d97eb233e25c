#pragma once

#include "engine/tasks/Task.h"

enum class EventType;
struct EventMaster;

// Returns the event of this type, for debug starters and tests of its screens. If the event is not running now, the
// server's clock is first set to a time when it was running.
Task<const EventMaster*> BeginEventAsync(EventType type);
