#include "master/events/EventBonusMasters.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/testing/FillTable.h"

namespace {

TEST(Songs, SetListsAndHiddenMixesAskOnlyForSongsThatEverybodyHas)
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

} // namespace
