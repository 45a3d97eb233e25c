#pragma once

#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"
#include "framework/popup/PopupText.h"
#include "shared/services/ApiStatusCode.h"

// When a task that was started with Task::Forget() fails because the server has refused a call, the disk is full or a
// file cannot be downloaded, the player sees a general message. Use the functions below to show a message of your own,
// or to continue after a refusal.

// What the popup says when a call is refused with this status code. Not needed if the standard text of the code is good
// enough.
struct Refusal {
    Shared::Services::ApiStatusCode Code;
    std::optional<PopupText> Message{}; // if empty, the standard text of the code
    std::optional<PopupText> Title{};   // if empty, the parameter `title` of the functions below
    PopupText Button = "OK";
};

// Shows a popup that tells why the server has refused a call, unless the player has already been told. The popup can be
// answered even during a change of screen. A failure that is not a refusal is thrown again.
Task<> ExplainRefusalAsync(TaskOutcome<> failure, std::vector<Refusal> refusals = {}, PopupText title = "確認");

// Whether trying again later would fail in the same way, for example because something is over or sold out. Problems
// with the connection, the session or the server itself are not lasting.
bool IsLasting(const TaskOutcome<>& failure);

// Returns the reply of the call. If the server refuses the call, shows the player why, and then returns an empty
// result.
//
//     if (!co_await UnlessRefused(Merged(service.PurchaseAsync(id)), {{ApiStatusCode::LimitExceed, "已經滿了。"}}))
//         co_return;
template <class Reply>
Task<std::optional<Reply>> UnlessRefused(Task<Reply> call, std::vector<Refusal> refusals = {}, PopupText title = "確認")
{
    auto reply = co_await Outcome(std::move(call));
    if (reply)
        co_return std::move(*reply);
    co_await ExplainRefusalAsync(reply, std::move(refusals), std::move(title));
    co_return std::nullopt;
}

// Like the function above, for a call without a reply. Returns false if the call was refused.
Task<bool> UnlessRefused(Task<> call, std::vector<Refusal> refusals = {}, PopupText title = "確認");
