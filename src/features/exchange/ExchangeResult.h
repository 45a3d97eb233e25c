#pragma once

#include "engine/tasks/Task.h"
#include "shared/logic/ExchangeItemModel.h"
#include "shared/objects/Inventory.h"

// Returns what the player gets from an exchange. An item with random contents is opened by the server at once, and this
// function returns its contents. But if the shop delivers the item later, it is returned unopened. The contents are
// found by comparing `reply` with Player, so call this function before `reply` is merged into Player.
std::vector<Shared::Objects::Reward> RewardsOfExchange(const ExchangeItemMaster* offer, int count,
                                                       const Shared::Objects::Inventory& reply);

// Exchanges the offer and shows what the player has got. Once the server has agreed, `exchangedCounts` and the player's
// data are updated even if the popups or the screen are closed meanwhile.
Task<> ExchangeAndShowResultAsync(const ExchangeItemMaster* offer, int count,
                                  std::shared_ptr<ExchangeItemModel::Counts> exchangedCounts);
