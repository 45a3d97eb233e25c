#pragma once

#include "engine/tasks/Task.h"

enum class EventType;
struct EventMaster;

// For the starters of an event's screens: the event of that type. If another one runs, the server goes back to the
// latest week in which this one did.
Task<const EventMaster*> BeginEventAsync(EventType type);
