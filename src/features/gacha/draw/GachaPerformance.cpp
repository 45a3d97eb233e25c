#include "features/gacha/draw/GachaPerformance.h"

#include "core/Numbers.h"
#include "core/Random.h"
#include "features/gacha/GachaDrawData.h"
#include "master/gacha/GachaMaster.h"
#include "shared/helpers/Collections.h"

using namespace Shared::Services;

namespace {

bool IsHighRarity(const std::shared_ptr<GachaAnimationModel>& model)
{
    return GachaAnimationModel::IsHighRarity(model->RarityId);
}

// Returns the cards from the earlier rounds of this audition. The last round in the response is the current draw, and
// is left out.
std::set<int> EarlierCandidates(const GachaResponse& response)
{
    std::set<int> ids;
    for (std::size_t round = 0; round + 1 < response.AuditionCards.size(); ++round) {
        for (const GachaCard& card : response.AuditionCards[round])
            ids.insert(card.CardId);
    }
    return ids;
}

} // namespace

void GachaPerformance::ParseSetting(std::string_view text, RankUpConfig& config)
{
    config.Counts = ParsedSetting<std::vector<int>>(text);
}

GachaPerformance::Models GachaPerformance::CreateModels(const GachaDrawData& draw,
                                                        const std::vector<RankUpConfig>& rankUpConfigs)
{
    const bool isAudition = draw.Master->Gacha()->Type == GachaType::Audition;
    const std::set<int> known = isAudition ? EarlierCandidates(draw.Response) : std::set<int>();
    Models models;
    for (const GachaCard& card : draw.Response.DrawCards) {
        const bool isNew = card.Status == GachaCardStatus::NewCard && !known.contains(card.CardId);
        const auto& model = models.emplace_back(std::make_shared<GachaAnimationModel>(card.CardId, isNew));
        model->RankUpCount = Orvel::Extensions::RandomOrDefault(At(rankUpConfigs, model->RarityId).Counts);
    }
    return models;
}

bool GachaPerformance::DrawLots(float probability)
{
    return Random::Shared().Float() < probability;
}

bool GachaPerformance::IsStageSpecial(const Models& models)
{
    return std::ranges::any_of(models, IsHighRarity) && DrawLots(ProbStageSpecial);
}

bool GachaPerformance::IsShutDown(const Models& models, bool isSkipped)
{
    return !isSkipped && std::ranges::count_if(models, IsHighRarity) >= 2 && DrawLots(ProbShutDown);
}

GachaPerformance::CountDownType GachaPerformance::ChooseCountDown(const Models& models, bool isStageSpecial,
                                                                  bool isShutDown)
{
    const bool isSpecial =
        !isStageSpecial && std::ranges::any_of(models, IsHighRarity) && DrawLots(ProbCountDownSpecial);
    return CountDownType(2 * int(isShutDown) + int(isSpecial));
}

void GachaPerformance::PutShutDownCardFirst(Models& models)
{
    auto least = models.end();
    for (auto model = models.begin(); model != models.end(); ++model) {
        if (IsHighRarity(*model) && (least == models.end() || (*model)->RarityId < (*least)->RarityId))
            least = model;
    }
    if (least != models.end())
        std::iter_swap(models.begin(), least);
}
