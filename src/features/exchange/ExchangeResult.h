#pragma once

#include "engine/tasks/Task.h"
#include "shared/logic/ExchangeItemModel.h"
#include "shared/objects/Inventory.h"

// What an exchange has brought; of a random item, what was in it. Ask before the reply is merged into the player's.
std::vector<Shared::Objects::Reward> RewardsOfExchange(const ExchangeItemMaster* offer, int count,
                                                       const Shared::Objects::Inventory& reply);

// Once the server has agreed, the player's record and the counts follow, whatever becomes of the popups or the screen.
Task<> ExchangeAndShowResultAsync(const ExchangeItemMaster* offer, int count,
                                  std::shared_ptr<ExchangeItemModel::Counts> exchangedCounts);
