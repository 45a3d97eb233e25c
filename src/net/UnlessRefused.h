#pragma once

#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"
#include "framework/popup/PopupText.h"
#include "shared/services/ApiStatusCode.h"

// A refusal with which a caller reckons, and the box that explains it.
struct Refusal {
    Shared::Services::ApiStatusCode Code;
    std::optional<PopupText> Message{}; // without one, the code's own text
    PopupText Title = "確認";
    PopupText Button = "OK";
};

// Shows the box that belongs to the error, also during a change of screen. An error that has none is thrown again.
Task<> ExplainRefusalAsync(TaskOutcome<> failure, std::vector<Refusal> refusals);

// Gives the reply, or nothing when the server has refused in one of these ways and the player has read why.
//
//     if (!co_await UnlessRefused(Merged(service.PurchaseAsync(id)), {{ApiStatusCode::PresentAlreadyExists}}))
//         co_return;
template <class Reply> Task<std::optional<Reply>> UnlessRefused(Task<Reply> call, std::vector<Refusal> refusals)
{
    auto reply = co_await Outcome(std::move(call));
    if (reply)
        co_return std::move(*reply);
    co_await ExplainRefusalAsync(TaskOutcome<>(reply.Error()), std::move(refusals));
    co_return std::nullopt;
}

// The same for a call without a reply: false when it was refused.
Task<bool> UnlessRefused(Task<> call, std::vector<Refusal> refusals);
