#pragma once

#include "net/UnlessRefused.h"

struct EventMaster;

// Popups that tell the player that an event is over. All screens of events use them.
namespace EventEndedPopup {

// Returns whether the event has closed and its points are still being counted. If so, also tells the player to wait for
// the results.
bool ShowIfCounting(const EventMaster* master);

// Both functions tell the player that the event is over. If `master` is null, they say that there is no event now. They
// also work while another screen is opening. After the message, ShowAndLeaveAsync() also opens the home screen, unless
// the player is there already.
Task<> ShowAsync(const EventMaster* master);
Task<> ShowAndLeaveAsync(const EventMaster* master);

} // namespace EventEndedPopup

// Whether a call was refused because its event is over.
bool IsEventOver(const TaskOutcome<>& reply);

// For calls that a screen makes while it opens. If the event is over, the player is told so and taken to the home
// screen, and the screen does not open.
template <class Reply> Task<Reply> OrLeaveEventAsync(Task<Reply> call, const EventMaster* master)
{
    auto reply = co_await Outcome(std::move(call));
    if (IsEventOver(reply)) {
        co_await EventEndedPopup::ShowAndLeaveAsync(master);
        co_await CancelHere();
    }
    co_return std::move(*reply);
}

// For calls that a screen makes while it is open. Returns the reply, or nothing if the server has refused the call. The
// player has then been told why, for example that the event is over.
template <class Reply> Task<std::optional<Reply>> UnlessEventEnded(Task<Reply> call)
{
    return UnlessRefused(std::move(call),
                         {{Shared::Services::ApiStatusCode::TermsNotValid, CommonTextType::EventEnded}});
}
