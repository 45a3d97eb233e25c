#pragma once

#include "framework/popup/PopupText.h"
#include "shared/services/ProgressRecords.h"

namespace CardTraining {

// Asks the player whether to use up the items. `loss` is appended to the question. It can warn the player that items or
// experience would be wasted.
Task<bool> ConfirmAsync(std::string upgradeName, std::string loss = {});
// Returns a text for the parameter `loss` of ConfirmAsync(). It warns the player that `exp` points of experience exceed
// the maximum and will be lost. If `exp` is 0, the text is empty.
std::string WarningOfLoss(std::int64_t exp);

// A function that copies the results of a training from `trained`, the card in the server's reply, to the player's
// `card`. It must copy only what the training has changed, because the server may leave all other fields empty.
using CopyChanges = std::function<void(Shared::Objects::Card& card, const Shared::Objects::Card& trained)>;
void TakeGrowth(Shared::Objects::Card& card, const Shared::Objects::Card& trained);

// Waits for the reply to `call`, and updates the card and Player::Data with it, even if the player has left the screen.
// Returns false if the server has refused and the player has been told why.
Task<bool> ApplyAsync(std::shared_ptr<Shared::Objects::Card> card, Task<Shared::Services::UpgradeCardResponse> call,
                      CopyChanges copyChanges = TakeGrowth);

// Shows the player the rewards for the ranks that the card's character has reached since `prevCharacterRank`. When
// there are none, the task ends at once.
Task<> ShowRankRewardsAsync(const Shared::Objects::Card& card, int prevCharacterRank);

} // namespace CardTraining
