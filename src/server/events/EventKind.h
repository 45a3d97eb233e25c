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
    int BoostMultiplier = 1;  // already contained in Points
    bool IsRehearsal = false; // a rehearsal brings only event points, which also pay for the balls of a bingo event

    // Grants the item, and adds it to the drops that the result page shows.
    void Drop(int stockId, int amount) const;
};

// What one kind of event has in addition to the points, ranks and rewards that all events have. The service for that
// kind of event declares a constant:
//
//     const EventKind poker(EventType::Poker, ShowTable, DealAfterLive);
//
// ShowTable() and DealAfterLive() return the event's data without the ranks. Their caller adds the ranks.
struct EventKind {
    using Data = std::shared_ptr<Shared::Objects::EventDataBase>;
    using Show = Data (*)(Call& call, const EventMaster* event);
    using AfterLive = Data (*)(Call& call, const EventMaster* event, const EventLive& live);
    // Called when a player wants to start a live for `aggregation`, which is one of the event's medleys or raid bosses.
    // Refuses the call if this medley or boss cannot be played now.
    using CheckStart = void (*)(Call& call, const EventAggregationBaseMaster* aggregation,
                                const Shared::Services::LiveStartRequest& request);

    EventKind(EventType type, Show show, AfterLive afterLive, CheckStart checkStart = nullptr);

    // Returns the EventKind that a service has declared for events of this type. If there is none, returns an EventKind
    // with only points and ranks.
    static const EventKind& Of(const EventMaster* event);

    Show StateOf;
    AfterLive OnLive;
    CheckStart OnStart;
};

// Returns the event. Refuses the call if there is none with this id and type, or if it cannot be visited now.
// EventType::None stands for any type.
const EventMaster* RunningEvent(int eventId, EventType type = EventType::None);

} // namespace Server
