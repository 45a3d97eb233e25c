#pragma once

#include "framework/popup/PopupText.h"
#include "shared/services/ProgressRecords.h"

// What all ways of training have in common.
namespace CardTraining {

// Asks whether the items are to be spent. `loss` follows the question: what could have served better.
Task<bool> ConfirmAsync(std::string upgradeName, std::string loss = {});
// The loss for items that bring so much experience beyond the cap. Empty for 0.
std::string WarningOfLoss(std::int64_t exp);

// What a call changes of a card. A server need not tell the rest.
using TakeOver = std::function<void(Shared::Objects::Card& card, const Shared::Objects::Card& trained)>;
void TakeGrowth(Shared::Objects::Card& card, const Shared::Objects::Card& trained);

// Writes the reply into the card's record and the player's, also when the screen has gone. False when the server has
// refused and the player has read why.
Task<bool> ApplyAsync(std::shared_ptr<Shared::Objects::Card> card, Task<Shared::Services::UpgradeCardResponse> call,
                      TakeOver takeOver = TakeGrowth);

// Lists what the card's character has earned since having had that rank. Done at once when that is nothing.
Task<> ShowRankRewardsAsync(const Shared::Objects::Card& card, int prevCharacterRank);

} // namespace CardTraining
