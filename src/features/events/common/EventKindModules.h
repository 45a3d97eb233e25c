#pragma once

#include "engine/base/Ref.h"
#include "engine/tasks/Task.h"

class EventCommonButtonsView;
struct EventMaster;
namespace Shared::Services {
struct EventInfo;
}

// Adds to an event's top screen what only its kind of event has. Which kind that is, the class of the event's data
// tells.
Task<> LoadEventKindModuleAsync(const EventMaster* master, Shared::Services::EventInfo info,
                                Ref<EventCommonButtonsView> buttons);
