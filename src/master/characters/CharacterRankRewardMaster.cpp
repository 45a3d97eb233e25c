#include "master/characters/CharacterRankRewardMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "shared/Player.h"

using Shared::Objects::Reward;

static const MasterRegistration<CharacterRankRewardMaster> characterRankRewardRegistration;

const RecordTable<CharacterRankRewardMaster>& CharacterRankRewardMaster::Describe()
{
    static const RecordTable<CharacterRankRewardMaster> table{
        "CharacterRankRewardMaster",
        {0, "Id", &CharacterRankRewardMaster::Id},
        {1, "CharacterId", &CharacterRankRewardMaster::CharacterId},
        {2, "CharacterRank", &CharacterRankRewardMaster::CharacterRank},
        {3, "Category", &CharacterRankRewardMaster::Category},
        {4, "RewardId", &CharacterRankRewardMaster::RewardId},
        {5, "Amount", &CharacterRankRewardMaster::Amount},
        {6, "StartDate", &CharacterRankRewardMaster::StartDate},
        {7, "EndDate", &CharacterRankRewardMaster::EndDate},
    };
    return table;
}

static std::optional<int> RankThatUnlocks(const CharacterEpisodeMaster* chapter)
{
    for (const ConditionMaster* condition : EpisodeMaster::Get({EpisodeCategory::Character, chapter->Id})->Conditions())
        if (condition->Category == ConditionCategory::CharacterRank)
            return condition->Value.at(1);
    return std::nullopt;
}

std::vector<const CharacterRankRewardMaster*> CharacterRankRewardMaster::OfCharacter(int characterId)
{
    return Where([characterId](const CharacterRankRewardMaster* row) {
        return (row->CharacterId == 0 || row->CharacterId == characterId) && row->IsValidTerm();
    });
}

std::vector<std::pair<int, Reward>> CharacterRankRewardMaster::GetList(int characterId)
{
    std::vector<std::pair<int, Reward>> track;
    for (const CharacterRankRewardMaster* row : OfCharacter(characterId))
        track.emplace_back(row->CharacterRank, row->ToReward());
    for (const CharacterEpisodeMaster* chapter : CharacterEpisodeMaster::GetList(characterId)) {
        if (const std::optional<int> rank = RankThatUnlocks(chapter))
            track.emplace_back(*rank, Reward{.Category = RewardCategory::Episode,
                                             .Id = chapter->Id,
                                             .EpisodeCategory = EpisodeCategory::Character});
    }
    std::ranges::stable_sort(track, {}, &std::pair<int, Reward>::first);
    return track;
}

std::vector<Reward> CharacterRankRewardMaster::GetRankUpRewards(int characterId, int beforeRank)
{
    const int currentRank = Player::GetCharacterRank(characterId);
    std::vector<Reward> rewards;
    for (const auto& [rank, reward] : GetList(characterId))
        if (beforeRank < rank && rank <= currentRank)
            rewards.push_back(reward);
    return rewards;
}
