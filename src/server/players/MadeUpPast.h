#pragma once

#include "core/Random.h"
#include "shared/logic/LiveCalculator.h"
#include "shared/objects/ClearInfo.h"
#include "shared/services/LiveRecords.h"

#include <cstdint>
#include <vector>

// Gives the caller what would take months of evenings: for the residents, and for the console's veterans.
namespace Server {

class Call;

void MakeUpLevel(int level);

// 0 for charts that somebody with that reach has mastered, and 1 when the hardest is at the limit.
float StrainOf(const Shared::Logic::LiveCalculator::Charts& charts, float reach);

// How a live went.
Shared::Services::ScoreData MakeUpScore(const Shared::Logic::LiveCalculator::Charts& charts, int deckPower,
                                        float strain, Random& random);

// `growth` runs from 0, a card as it is drawn, to 1, one with its last limit break and all its levels.
void MakeUpCard(Call& call, int cardId, float growth);

// Puts the cards into the main deck, as far as it has slots; the first is also the profile's.
void MakeUpMainDeck(const std::vector<int>& cardIds);

// The items of that set, at up to that level, stand in the club deck on stage.
void MakeUpClub(Call& call, int itemGroupId, int level);

// Best results with the main deck on all charts up to the level `reach`: the further below it, the better. One seed
// always gives the same ones.
void MakeUpResults(float reach, std::uint64_t seed);

// Of each song the hardest chart that somebody with that reach can clear, and its easiest where there is none.
std::vector<int> ChartsInReach(const std::vector<int>& musicIds, float reach);
// How they play these as a medley.
Shared::Objects::ClearInfo MakeUpMedley(const std::vector<int>& chartIds, float reach, float strain, Random& random);

} // namespace Server
