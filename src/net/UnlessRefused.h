#pragma once

#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"
#include "framework/popup/PopupText.h"
#include "shared/services/ApiStatusCode.h"

// The player is told when a forgotten task is refused, meets a full disk or lacks a file that cannot be fetched. What
// follows is for those who have more to say.

// What the box says about one refusal, where its own text is not enough.
struct Refusal {
    Shared::Services::ApiStatusCode Code;
    std::optional<PopupText> Message{}; // without one, the code's own text
    std::optional<PopupText> Title{};   // without one, that of the call
    PopupText Button = "OK";
};

// Shows why the server has refused, also during a change of screen. A player who has read of it already is not told
// again. What is no refusal is thrown again.
Task<> ExplainRefusalAsync(TaskOutcome<> failure, std::vector<Refusal> refusals = {}, PopupText title = "確認");

// Whether the same would fail again another time, as what is over or sold out does. The connection, the session and the
// server's own troubles pass.
bool IsLasting(const TaskOutcome<>& failure);

// Gives the reply, or nothing when the server has refused and the player has read why.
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

// The same for a call without a reply: false when it was refused.
Task<bool> UnlessRefused(Task<> call, std::vector<Refusal> refusals = {}, PopupText title = "確認");
