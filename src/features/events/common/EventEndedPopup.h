#pragma once

#include "net/UnlessRefused.h"

struct EventMaster;

// The boxes that the screens of an event share.
namespace EventEndedPopup {

// While the points are counted, says so and gives true.
bool ShowIfCounting(const EventMaster* master);

// Also during a change of screen. With the second the player then goes home, unless that is where they are.
Task<> ShowAsync(const EventMaster* master);
Task<> ShowAndLeaveAsync(const EventMaster* master);

} // namespace EventEndedPopup

// Whether a call was refused because its event is over.
bool IsEventOver(const TaskOutcome<>& reply);

// For what a screen calls while it opens. Once the event is over, the player reads so and is led away, and the screen
// does not open.
template <class Reply> Task<Reply> OrLeaveEventAsync(Task<Reply> call, const EventMaster* master)
{
    auto reply = co_await Outcome(std::move(call));
    if (IsEventOver(reply)) {
        co_await EventEndedPopup::ShowAndLeaveAsync(master);
        co_await CancelHere();
    }
    co_return std::move(*reply);
}

// For what an event's screens call while they are open. Gives the reply, or nothing once the event is over and the
// player has read so.
template <class Reply> Task<std::optional<Reply>> UnlessEventEnded(Task<Reply> call)
{
    return UnlessRefused(std::move(call),
                         {{Shared::Services::ApiStatusCode::TermsNotValid, CommonTextType::EventEnded}});
}
