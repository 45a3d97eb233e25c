#include "features/characters/rank/CharactorRankDetailModel.h"

#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "master/cards/RarityMaster.h"
#include "master/cards/SkillMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "shared/consts/CharacterRankConsts.h"
#include "shared/helpers/CommonTexts.h"

#include <map>

namespace {

int HighestRankOf(int characterId)
{
    using namespace Shared::Consts::CharacterRankConsts;
    int maxSkillLevel = 0;
    for (const SkillExpMaster* row : SkillExpMaster::GetList())
        maxSkillLevel = std::max(maxSkillLevel, row->Level);

    int rank = 0;
    for (const CardMaster* card : CardMaster::GetList()) {
        if (card->CharacterPrimaryKey == characterId && card->IsValidTerm())
            rank += CalculateCharacterRank(AffectionBorder, card->Rarity()->MaxLevels.back(), maxSkillLevel,
                                           card->MaxStackCount() + 1);
    }
    return rank;
}

} // namespace

std::vector<CharactorRankDetailModel> CharactorRankDetailModel::TrackOf(int characterId)
{
    std::map<int, CharactorRankDetailModel, std::greater<>> milestones;
    for (const ParameterLevelMaster* level : ParameterLevelMaster::GetList())
        milestones[level->NeedsCharacterRank].ParameterMaster = level;
    for (const auto& [rank, reward] : CharacterRankRewardMaster::GetList(characterId))
        milestones[rank].Rewards.push_back(reward);

    const int limitRank = HighestRankOf(characterId);
    std::vector<CharactorRankDetailModel> track;
    for (auto& [rank, milestone] : milestones) {
        if (rank >= 1 && rank <= limitRank)
            track.push_back({rank, characterId, milestone.ParameterMaster, std::move(milestone.Rewards)});
    }
    return track;
}

int CharactorRankDetailModel::FocusIndex(const std::vector<CharactorRankDetailModel>& track, int rank)
{
    const auto notBelow =
        std::ranges::count_if(track, [rank](const auto& milestone) { return milestone.Rank >= rank; });
    return std::max(static_cast<int>(notBelow) - 1, 0);
}

std::string CharactorRankDetailModel::EffectText() const
{
    return ParameterMaster ? Format(CommonTextType::CharacterRankEffect, ParameterMaster->EffectValue) : "-";
}
