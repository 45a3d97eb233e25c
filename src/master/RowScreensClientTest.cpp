#include "engine/testing/EngineTest.h"
#include "features/gacha/GachaSaveData.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/music/MusicMaster.h"
#include "master/testing/FillTable.h"

namespace {

class RowScreensTest : public EngineTest {
protected:
    RowScreensTest() { FillTable<RewardMaster>({{.Id = 1, .Category = RewardCategory::Music, .RewardId = 42}}); }

    const MusicMaster _song{.Id = 42};
};

TEST_F(RowScreensTest, ASongsHintNamesTheStoryThatGivesIt)
{
    FillTable<UnitMaster>({{.Id = 5, .Name = "Tide"}});
    FillTable<EpisodeMaster>({{.Category = EpisodeCategory::Unit, .Id = 7, .RewardsPrimaryKey = {1}}});
    FillTable<UnitEpisodeMaster>({{.Id = 7, .Season = 2, .UnitPrimaryKey = 5, .ChapterNumber = 3}});

    EXPECT_EQ(_song.GetUnlockInfo().first, "Tide\n第3話閱讀");
    EXPECT_EQ(MusicMaster{.Id = 43}.GetUnlockInfo().second, nullptr);
}

TEST_F(RowScreensTest, AGachaIsNewUntilItHasBeenLookedAt)
{
    FillTable<GachaMaster>({{.Id = 1, .EndDate = Date::Max()}});
    GachaSaveData{.CheckedGachaIDs = {1}}.Save();
    EXPECT_FALSE(GachaMaster{.Id = 1}.IsNew());
    EXPECT_TRUE(GachaMaster{.Id = 2}.IsNew());
}

} // namespace
