#pragma once

#include "framework/popup/PopupText.h"
#include "shared/services/ProgressRecords.h"

// What all kinds of training share.
namespace CardTraining {

// Asks the player whether to spend the items. `loss` is added to the question. It can warn the player that items or
// experience would be wasted.
Task<bool> ConfirmAsync(std::string upgradeName, std::string loss = {});
// Returns a text for the parameter `loss` of ConfirmAsync(). The text says that this much experience is above the
// maximum and will be lost. For 0, the text is empty.
std::string WarningOfLoss(std::int64_t exp);

// Copies fields from `trained`, the card in the server's reply, to the player's `card`. Only the fields that the call
// has changed are copied, because the server may leave the others empty.
using CopyChanges = std::function<void(Shared::Objects::Card& card, const Shared::Objects::Card& trained)>;
void TakeGrowth(Shared::Objects::Card& card, const Shared::Objects::Card& trained);

// Writes the reply into the card's record and into Player::Data, even when the player has left the screen. Returns
// false when the server has refused and the player has been told why.
Task<bool> ApplyAsync(std::shared_ptr<Shared::Objects::Card> card, Task<Shared::Services::UpgradeCardResponse> call,
                      CopyChanges copyChanges = TakeGrowth);

// Lists the rewards that the card's character has earned by rising from `prevCharacterRank` to the current rank. When
// there are none, the task ends at once.
Task<> ShowRankRewardsAsync(const Shared::Objects::Card& card, int prevCharacterRank);

} // namespace CardTraining
