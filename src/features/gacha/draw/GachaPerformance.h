#pragma once

#include "features/gacha/draw/GachaAnimationModel.h"

class GachaDrawData;

// How a draw is shown. The server has decided the cards; what is left to chance here changes nothing but the show.
namespace GachaPerformance {

// The places of the openings and count-downs in the screen's lists.
enum class StartType { Normal, Special };
enum class CountDownType { Normal, Special, NormalShutdown, SpecialShutdown };

constexpr float ProbStageSpecial = 0.6f;
constexpr float ProbCountDownSpecial = 0.6f;
constexpr float ProbShutDown = 1;

// By how many pressings a card of one rarity may climb; one of them is drawn.
struct RankUpConfig {
    std::vector<int> Counts;
};
void ParseSetting(std::string_view text, RankUpConfig& config); // "0 1 2"

using Models = std::vector<std::shared_ptr<GachaAnimationModel>>;

// One for each drawn card, in the order of the draw. The configurations are by rarity.
Models CreateModels(const GachaDrawData& draw, const std::vector<RankUpConfig>& rankUpConfigs);

bool DrawLots(float probability);

// These three are asked in this order. A chance is taken only where its outcome can matter.
bool IsStageSpecial(const Models& models);
// The power fails at the end of the count-down, and comes back for a rare card.
bool IsShutDown(const Models& models, bool isSkipped);
CountDownType ChooseCountDown(const Models& models, bool isStageSpecial, bool isShutDown);

// The least of the rare cards changes places with the first card.
void PutShutDownCardFirst(Models& models);

} // namespace GachaPerformance
