#pragma once

#include "net/UnlessRefused.h"

struct EventMaster;

// The boxes that the screens of an event share.
namespace EventEndedPopup {

// While the points are counted, says so and gives true.
bool ShowIfCounting(const EventMaster* master);

// Also during a change of screen. Then the player goes home, unless that is where they are.
Task<> ShowAndLeaveAsync(const EventMaster* master);

} // namespace EventEndedPopup

// For what an event's screens call while they are open. Gives the reply, or nothing once the event is over and the
// player has read so.
template <class Reply> Task<std::optional<Reply>> UnlessEventEnded(Task<Reply> call)
{
    return UnlessRefused(std::move(call),
                         {{Shared::Services::ApiStatusCode::TermsNotValid, CommonTextType::EventEnded}});
}
