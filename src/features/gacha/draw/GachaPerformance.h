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

// The possible values of GachaAnimationModel::RankUpCount for cards of one rarity. One of them is chosen at random for
// each card.
struct RankUpConfig {
    std::vector<int> Counts;
};
void ParseSetting(std::string_view text, RankUpConfig& config); // for example "0 1 2"

using Models = std::vector<std::shared_ptr<GachaAnimationModel>>;

// Returns a model for each drawn card, in the order of the draw. `rankUpConfigs` is indexed by rarity.
Models CreateModels(const GachaDrawData& draw, const std::vector<RankUpConfig>& rankUpConfigs);

bool DrawLots(float probability);

// The next three functions choose effects at random. Call them in this order, because the last one needs the results of
// the other two.
bool IsStageSpecial(const Models& models);
// Whether the stage has a power failure at the end of the count-down. In that case, call PutShutDownCardFirst(),
// because a rare card appears when the lights are on again.
bool IsShutDown(const Models& models, bool isSkipped);
CountDownType ChooseCountDown(const Models& models, bool isStageSpecial, bool isShutDown);

// Swaps the first card with a card of high rarity (see GachaAnimationModel::IsHighRarity()). If there are several such
// cards, takes the least rare one.
void PutShutDownCardFirst(Models& models);

} // namespace GachaPerformance
