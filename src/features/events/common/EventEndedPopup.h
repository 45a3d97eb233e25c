#pragma once

#include "net/UnlessRefused.h"

struct EventMaster;

// Popups that tell the player that an event is over.
namespace EventEndedPopup {

// Returns whether the event has closed and its points are still being counted. If so, also tells the player to wait for
// the results.
bool ShowIfCounting(const EventMaster* master);

// Both functions tell the player that the event is over or, if `master` is null, that there is no event now. They can
// be called while another screen is opening. After the message, ShowAndLeaveAsync() opens the home screen, unless the
// player is there already.
Task<> ShowAsync(const EventMaster* master);
Task<> ShowAndLeaveAsync(const EventMaster* master);

} // namespace EventEndedPopup

// Whether a call was refused because its event is over.
bool IsEventOver(const TaskOutcome<>& reply);

// Returns the reply to a call that a screen makes while it opens. If the event is over, tells the player so, goes to
// the home screen, and cancels the task, so that the screen does not open.
template <class Reply> Task<Reply> OrLeaveEventAsync(Task<Reply> call, const EventMaster* master)
{
    auto reply = co_await Outcome(std::move(call));
    if (IsEventOver(reply)) {
        co_await EventEndedPopup::ShowAndLeaveAsync(master);
        co_await CancelHere();
    }
    co_return std::move(*reply);
}

// Returns the reply to a call that a screen makes while it is open. If the server refuses the call, tells the player
// why, for example that the event is over, and returns nothing.
template <class Reply> Task<std::optional<Reply>> UnlessEventEnded(Task<Reply> call)
{
    return UnlessRefused(std::move(call),
                         {{Shared::Services::ApiStatusCode::TermsNotValid, CommonTextType::EventEnded}});
}
