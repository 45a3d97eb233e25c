#include "engine/testing/EngineTest.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/music/MusicMaster.h"
#include "master/testing/FillTable.h"

namespace {

using MusicUnlockInfoTest = EngineTest;

TEST_F(MusicUnlockInfoTest, ALockedSongNamesTheStoryThatUnlocksIt)
{
    FillTable<RewardMaster>({{.Id = 1, .Category = RewardCategory::Music, .RewardId = 42}});
    FillTable<UnitMaster>({{.Id = 5, .Name = "Tide"}});
    FillTable<EpisodeMaster>({{.Category = EpisodeCategory::Unit, .Id = 7, .RewardsPrimaryKey = {1}}});
    FillTable<UnitEpisodeMaster>({{.Id = 7, .Season = 2, .UnitPrimaryKey = 5, .ChapterNumber = 3}});

    EXPECT_EQ(MusicMaster{.Id = 42}.GetUnlockInfo().first, "Tide\n第3話閱讀");
    EXPECT_EQ(MusicMaster{.Id = 43}.GetUnlockInfo().second, nullptr);
}

} // namespace
