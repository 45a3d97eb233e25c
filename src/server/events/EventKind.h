#pragma once

#include "master/events/EventMaster.h"
#include "shared/services/EventRecords.h"

struct EventAggregationBaseMaster;
namespace Shared::Services {
struct LiveStartRequest;
}

namespace Server {

class Call;
namespace Progress {
struct LiveFinished;
}

// A live that counts for an event, and the points that it has earned there.
struct EventLive {
    const Progress::LiveFinished& Finished;
    int Points = 0;
    int BoostMultiplier = 1;  // is in the points already
    bool IsRehearsal = false; // brings points alone

    // Grants it, and shows it among what the live has dropped.
    void Drop(int stockId, int amount) const;
};

// What one kind of event adds to the points, ranks and rewards that all events have. Its service says so with a
// constant:
//
//     const EventKind poker(EventType::Poker, ShowTable, DealAfterLive);
//
// Both of these give data, and leave its ranks to the caller.
struct EventKind {
    using Data = std::shared_ptr<Shared::Objects::EventDataBase>;
    using Show = Data (*)(Call& call, const EventMaster* event);
    using AfterLive = Data (*)(Call& call, const EventMaster* event, const EventLive& live);
    // Refuses the live, which names one of the event's set lists or bosses, unless it can be played now.
    using CheckStart = void (*)(Call& call, const EventAggregationBaseMaster* aggregation,
                                const Shared::Services::LiveStartRequest& request);

    EventKind(EventType type, Show show, AfterLive afterLive, CheckStart checkStart = nullptr);

    // An event of a kind that nobody has entered has points and ranks alone.
    static const EventKind& Of(const EventMaster* event);

    Show StateOf;
    AfterLive OnLive;
    CheckStart OnStart;
};

// Refuses the call unless there is such an event, of that kind if one is named, and it can be visited now.
const EventMaster* RunningEvent(int eventId, EventType type = EventType::None);

} // namespace Server
