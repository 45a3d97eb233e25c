#include "engine/testing/EngineTest.h"
#include "features/gacha/GachaSaveData.h"
#include "master/gacha/GachaMaster.h"
#include "master/testing/FillTable.h"

namespace {

using GachaMasterClientTest = EngineTest;

TEST_F(GachaMasterClientTest, AGachaIsNewUntilItHasBeenLookedAt)
{
    FillTable<GachaMaster>({{.Id = 1, .EndDate = Date::Max()}});
    GachaSaveData{.CheckedGachaIDs = {1}}.Save();
    EXPECT_FALSE(GachaMaster{.Id = 1}.IsNew());
    EXPECT_TRUE(GachaMaster{.Id = 2}.IsNew());
}

} // namespace
