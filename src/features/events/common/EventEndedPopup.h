#pragma once

#include "engine/tasks/Task.h"

struct EventMaster;

// The boxes that the screens of an event share.
namespace EventEndedPopup {

// While the points are counted, says so and gives true.
bool ShowIfCounting(const EventMaster* master);

// Also during a change of screen. Then the player goes home, unless that is where they are.
Task<> ShowAndLeaveAsync(const EventMaster* master);

} // namespace EventEndedPopup
