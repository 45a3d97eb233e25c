#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "shared/helpers/DateTimeHelper.h"

static MusicMaster::UnlockSource FindUnlockSource(int musicId)
{
    const auto givesSong = [musicId](const std::vector<int>& rewardIds) {
        return RewardMaster::AnyGives(rewardIds, RewardCategory::Music, musicId);
    };

    // Searches only the stories of bands, because the hint in the song list can only open a band's chapter. Another
    // story, such as that of a card, can have the same id as a band's chapter, and the hint would then open this wrong
    // chapter.
    const EpisodeMaster* episode = EpisodeMaster::FirstOrDefault([&](const EpisodeMaster* row) {
        return row->Category == EpisodeCategory::Unit && givesSong(row->RewardsPrimaryKey);
    });
    if (episode)
        return {.Chapter = UnitEpisodeMaster::Get(episode->Id), .NextCheckDate = episode->EndDate};

    Date nextStart(2100, 1, 1);
    for (const QuestBlockMaster* block : QuestBlockMaster::GetList()) {
        const QuestMapMaster* map = QuestMapMaster::GetOrDefault(block->MapPrimaryKey);
        if (!map || !givesSong(block->FirstRewardsPrimaryKey))
            continue;
        if (map->IsValidTerm())
            return {.Map = map, .NextCheckDate = map->EndDate};
        if (map->StartDate > DateTimeHelper::Now())
            nextStart = std::min(nextStart, map->StartDate);
    }
    return {.NextCheckDate = nextStart};
}

const MusicMaster::UnlockSource& MusicMaster::UpdateUnlockInfo() const
{
    if (DateTimeHelper::Now() >= CachedUnlockSource.NextCheckDate)
        CachedUnlockSource = FindUnlockSource(Id);
    return CachedUnlockSource;
}

bool MusicMaster::HasUnlockInfo() const
{
    const UnlockSource& source = UpdateUnlockInfo();
    return source.Chapter || source.Map;
}
