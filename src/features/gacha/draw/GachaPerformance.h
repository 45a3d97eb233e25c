#pragma once

#include "features/gacha/draw/GachaAnimationModel.h"

class GachaDrawData;

// Decides how the animation presents a draw. The server has already chosen the cards, so the random choices made here
// change only what the player sees on the way to the results.
namespace GachaPerformance {

// The values are indices into the lists of opening and count-down animations that GachaAnimationPresenter has.
enum class StartType { Normal, Special };
enum class CountDownType { Normal, Special, NormalShutdown, SpecialShutdown };

constexpr float ProbStageSpecial = 0.6f;
constexpr float ProbCountDownSpecial = 0.6f;
constexpr float ProbShutDown = 1;

// By how many rarities a card may rise in the animation. One of the counts is chosen at random. There is one
// RankUpConfig for each rarity.
struct RankUpConfig {
    std::vector<int> Counts;
};
void ParseSetting(std::string_view text, RankUpConfig& config); // for example "0 1 2"

using Models = std::vector<std::shared_ptr<GachaAnimationModel>>;

// Returns a model for each drawn card, in the order of the draw. `rankUpConfigs` is indexed by rarity.
Models CreateModels(const GachaDrawData& draw, const std::vector<RankUpConfig>& rankUpConfigs);

bool DrawLots(float probability);

// Call the next three functions in this order. Each of them uses a random number only if the result can matter.
bool IsStageSpecial(const Models& models);
// Whether the power fails at the end of the count-down. When it is back, a rare card is shown first.
bool IsShutDown(const Models& models, bool isSkipped);
CountDownType ChooseCountDown(const Models& models, bool isStageSpecial, bool isShutDown);

// Of the rare cards, takes the one with the lowest rarity, and swaps it with the first card.
void PutShutDownCardFirst(Models& models);

} // namespace GachaPerformance
