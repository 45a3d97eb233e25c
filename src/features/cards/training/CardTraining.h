#pragma once

#include "framework/popup/PopupText.h"
#include "shared/services/ProgressRecords.h"

// What all kinds of training share.
namespace CardTraining {

// Asks the player whether the items are to be spent. `loss` is a warning that is added to the question, about what
// would be wasted or could be used better.
Task<bool> ConfirmAsync(std::string upgradeName, std::string loss = {});
// Returns the `loss` for items that give this much experience beyond the maximum. Empty for 0.
std::string WarningOfLoss(std::int64_t exp);

// Copies what a call has changed from the server's reply to the player's card. The server may leave the other fields of
// `trained` empty.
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
