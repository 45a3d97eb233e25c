#pragma once

#include "core/Random.h"
#include "shared/logic/LiveCalculator.h"
#include "shared/objects/ClearInfo.h"
#include "shared/services/LiveRecords.h"

#include <cstdint>
#include <vector>

// Gives the caller what a player has after months of playing. For residents, and for console commands such as
// `veteran`.
namespace Server {

class Call;

void MakeUpLevel(int level);

// Returns how hard these charts are for a player: 0 if the player has mastered all of them, and 1 if the hardest chart
// is the limit of what the player can clear. `reach` is the level of the hardest charts that the player can clear.
float StrainOf(const Shared::Logic::LiveCalculator::Charts& charts, float reach);

Shared::Services::ScoreData MakeUpScore(const Shared::Logic::LiveCalculator::Charts& charts, int deckPower,
                                        float strain, Random& random);

// Gives the caller the card, if they do not have it, and sets its levels. `growth` runs from 0, a newly drawn card,
// to 1, a card with all its limit breaks and levels.
void MakeUpCard(Call& call, int cardId, float growth);

// Puts the cards into the caller's main deck, as many as fit. The first one also becomes the card of the profile.
void MakeUpMainDeck(const std::vector<int>& cardIds);

// Gives the caller all club items of that group, raises them up to `level`, and places them in the club deck that is
// shown.
void MakeUpClub(Call& call, int itemGroupId, int level);

// Makes up the caller's best results with the main deck, for all charts up to the level `reach`. Easier charts
// usually get better results. The same seed gives the same results as long as the deck is the same.
void MakeUpResults(float reach, std::uint64_t seed);

// `reach` is the level of the hardest charts that a player can clear. Returns the hardest chart of each song that is
// within this reach. If all charts of a song are too hard, returns its easiest one.
std::vector<int> ChartsInReach(const std::vector<int>& musicIds, float reach);
// Makes up the result of a player who plays the charts as a medley. For `reach` and `strain`, see StrainOf().
Shared::Objects::ClearInfo MakeUpMedley(const std::vector<int>& chartIds, float reach, float strain, Random& random);

} // namespace Server
