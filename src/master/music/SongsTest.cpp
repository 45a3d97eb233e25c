#include "master/events/EventBonusMasters.h"
#include "master/missions/GoalCondition.h"
#include "master/missions/MissionMaster.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/quests/TowerMaster.h"
#include "master/testing/FillTable.h"
#include "shared/helpers/DateTimeHelper.h"

namespace {

TEST(Songs, SetListsUseOnlySongsEveryPlayerOwns)
{
    UsePackedTables();
    std::set<int> asked;
    for (const HiddenMusicMixMaster* mix : HiddenMusicMixMaster::GetList())
        asked.insert(mix->TriggerMusicIds.begin(), mix->TriggerMusicIds.end());
    for (const EventMedleySetlistMaster* list : EventMedleySetlistMaster::GetList())
        asked.insert(list->MusicIds.begin(), list->MusicIds.end());
    for (const DJSimulatorSetlistMusicMaster* entry : DJSimulatorSetlistMusicMaster::GetList())
        asked.insert(entry->MusicPrimaryKey);
    for (const TutorialMusicMaster* song : TutorialMusicMaster::GetList())
        asked.insert(song->Id);

    ASSERT_FALSE(asked.empty());
    for (const int id : asked) {
        const MusicMaster* music = MusicMaster::Get(id);
        EXPECT_TRUE(music->Category == MusicCategory::Original && !music->HasUnlockInfo() && !music->IsHidden
                    && music->IsValid(ChartSectionType::Middle))
            << id;
    }
}

// Events and quests are not checked. An event may surprise players with a song that is not out yet. A quest block
// cannot be played before its song is out.
TEST(Songs, MissionsAndSetListsRequireNoUnreleasedSong)
{
    UsePackedTables();
    const auto isOut = [](int musicId, Date opening) {
        return MusicMaster::Get(musicId)->StartDate <= DateTimeHelper::Max(opening, DateTimeHelper::Now());
    };
    for (const DJSimulatorSetlistMusicMaster* entry : DJSimulatorSetlistMusicMaster::GetList())
        EXPECT_TRUE(isOut(entry->MusicPrimaryKey, entry->Setlist()->StartDate)) << "set list " << entry->Setlist()->Id;
    for (const TutorialMusicMaster* song : TutorialMusicMaster::GetList())
        EXPECT_TRUE(isOut(song->Id, song->StartDate)) << "tutorial " << song->Id;
    for (const TowerStageMaster* floor : TowerStageMaster::GetList())
        EXPECT_TRUE(
            std::ranges::any_of(floor->MusicsPrimaryKey, [&](int id) { return isOut(id, floor->Tower()->StartDate); }))
            << "tower " << floor->TowerPrimaryKey << ", floor " << floor->Order;

    const auto expectPossible = [&](const auto* goal, Date opening) {
        const int difficulty = std::to_underlying(GoalConditionExtensions::DifficultyOf(goal->ConditionId));
        const GoalCondition kind{goal->ConditionId - difficulty * GoalConditionExtensions::DifficultyStep};
        if (kind == GoalCondition::SongCleared || kind == GoalCondition::SongFullCombo)
            EXPECT_TRUE(isOut(goal->ConditionValues.at(1), opening)) << goal->Title;
    };
    for (const MissionDetailMaster* mission : MissionDetailMaster::GetList())
        expectPossible(mission, mission->Panel()->Group()->StartDate);
    for (const AchievementMaster* achievement : AchievementMaster::GetList())
        expectPossible(achievement, DateTimeHelper::Now());
}

} // namespace
