#include "features/characters/rank/CharactorRankDetailModel.h"

#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "shared/consts/CharacterRankConsts.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/objects/Card.h"

#include <map>

namespace {

// Returns the rank that the character would have if the player owned all cards of this character that are available
// now, and had raised each of them as far as possible.
int HighestRankOf(int characterId)
{
    int rank = 0;
    for (const CardMaster* master : CardMaster::GetList()) {
        if (master->CharacterPrimaryKey != characterId || !master->IsValidTerm())
            continue;
        const auto card = Shared::Objects::Card::CreatePerfectCard(master->Id, CardIllustType::LimitBreak);
        card->Affection = Shared::Consts::CharacterRankConsts::AffectionBorder;
        rank += card->GetCharacterRankValue();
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
