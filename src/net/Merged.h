#pragma once

#include "engine/tasks/Task.h"
#include "shared/Player.h"

// Waits for the reply of a call, lets `merge` write it into the player's record, and returns it. `merge` also runs when
// the screen that has made the call is gone, so it must not capture a screen. Most replies need no `merge`, see the
// function below:
//
//     const auto reply = co_await Merged(ApiClient::Create<IPresentService>().ClaimAsync(ids));
template <class Reply, std::invocable<Reply&> Merge> Task<Reply> Merged(Task<Reply> call, Merge merge)
{
    Reply reply = co_await std::move(call);
    merge(reply);
    co_return reply;
}

namespace MergedDetail {

inline void Merge(const std::shared_ptr<Shared::Objects::Inventory>& inventory)
{
    Player::UpdateInventory(inventory);
}

inline void Merge(const Shared::Objects::Inventory& inventory)
{
    Merge(std::make_shared<Shared::Objects::Inventory>(inventory));
}

template <class Reply> void Merge(const Reply& reply)
{
    constexpr bool hasInventory = requires { reply.Inventory; };
    constexpr bool hasStocks = requires { reply.Stocks; };
    constexpr bool hasVoltage = requires { reply.Voltage; };
    static_assert(
        hasInventory || hasStocks || hasVoltage,
        "Merged() does not know what this reply changes. Pass it a function that writes the reply into Player.");
    if constexpr (hasInventory)
        Player::UpdateInventory(reply.Inventory);
    if constexpr (hasStocks)
        Player::UpdateStocks(reply.Stocks);
    if constexpr (hasVoltage)
        Player::UpdateVoltage(reply.Voltage);
}

template <class Reply> void Merge(const std::shared_ptr<Reply>& reply)
{
    if (reply)
        Merge(*reply);
}

} // namespace MergedDetail

// Waits for the reply of a call, updates the player's record with it, and returns it. The reply must be an inventory,
// or have a member named Inventory, Stocks or Voltage.
template <class Reply> Task<Reply> Merged(Task<Reply> call)
{
    return Merged(std::move(call), [](const Reply& reply) { MergedDetail::Merge(reply); });
}
