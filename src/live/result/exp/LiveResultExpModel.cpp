#include "live/result/exp/LiveResultExpModel.h"

#include "live/result/LiveResultData.h"
#include "live/start/LiveStartInfo.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "master/characters/ExpMasters.h"
#include "shared/Player.h"

using namespace Shared::Objects;
using namespace CardAffectionRewardMasterExtensions;

LiveResultExpModel::LiveResultExpModel(const LiveResultData& data)
    : UserModel(Player::Data->Profile->Level, data.LiveResult.ModifiedUserLevel.value_or(Player::Data->Profile->Level),
                UserExpMaster::LevelToExp)
{
    const auto& result = data.LiveResult;
    Player::UpdateUserLevel(result.ModifiedUserLevel);

    // A quest is played with lent cards, which gain no affection.
    for (const auto& card : result.Cards)
        CardAffectionModels.push_back(data.LiveStartInfo->Kind->IsLent() ? std::nullopt : TakeAffection(*card));

    for (const auto& [unitId, before] : OrderedMap(Player::Data->UnitLevels)) {
        const Level* modified = result.ModifiedUnits.Find(unitId);
        const Level after = modified ? *modified : before;
        UnitModels.resize(std::max<std::size_t>(UnitModels.size(), unitId + 1));
        UnitModels[unitId].emplace(before, after, UnitExpMaster::LevelToExp);
        Player::UpdateUnitLevel(unitId, after);
    }
}

std::optional<ExpDiffModel> LiveResultExpModel::TakeAffection(const Card& after)
{
    const std::shared_ptr<Card> held = Player::FindCard(after.Id);
    if (!held)
        return std::nullopt;
    const auto track = after.Master()->GetAffectionRewardMasters();
    const auto levelOf = [&track](const Card& card) {
        return Level{GetLevelFromAffection(track, card.Affection), card.Affection};
    };
    const ExpDiffModel model(levelOf(*held), levelOf(after),
                             [track](int level) { return GetAffectionFromLevel(track, level); });

    for (const LevelUpReward& step : GetLevelUpRewards(track, model.Before.Level.Value, model.After.Level.Value)) {
        const CardAffectionRewardMaster& row = *step.Reward;
        const int id = row.Category == RewardCategory::Episode ? after.Id : row.RewardId;
        AffectionRewards.push_back(
            {.Category = row.Category, .Id = id, .Num = row.Amount, .EpisodeCategory = EpisodeCategory::Card});
    }

    const int characterId = after.Master()->CharacterPrimaryKey;
    const int formerRank = Player::GetCharacterRank(characterId);
    *held = after;
    std::ranges::copy(CharacterRankRewardMaster::GetRankUpRewards(characterId, formerRank),
                      std::back_inserter(CharacterRankUpRewards));
    return model;
}
