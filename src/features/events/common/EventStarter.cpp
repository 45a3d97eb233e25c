#include "features/events/common/EventStarter.h"

#include "framework/scene/DebugServer.h"
#include "master/events/EventMaster.h"
#include "shared/Player.h"

Task<const EventMaster*> BeginEventAsync(EventType type)
{
    // The clock is set to the start of the event plus this time, because some parts of an event begin later than the
    // event itself.
    constexpr TimeSpan SinceStart = TimeSpan::FromHours(4 * 24 + 18);
    const auto isOfType = [type](const EventMaster* event) { return event->Type == type; };
    if (const EventMaster* event = EventMaster::First(isOfType); !event->IsOpeningTerm() && DebugServer::Tell) {
        DebugServer::Tell("clock " + (event->StartDate + SinceStart).ToString("yyyy-MM-dd HH:mm"));
        co_await Player::InitializeAsync();
    }
    co_return EventMaster::First(isOfType);
}
