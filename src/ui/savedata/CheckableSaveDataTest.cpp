#include "ui/savedata/CheckableSaveData.h"

#include "core/Json.h"
#include "core/RecordTable.h"
#include "engine/testing/EngineTest.h"

namespace {

std::vector<int> openShops;

struct SeenShops : CheckableSaveData<SeenShops> {
    std::vector<int> ValidIds() const override { return openShops; }

    static const RecordTable<SeenShops>& Describe()
    {
        static const RecordTable<SeenShops> table{"SeenShops", BaseRecord<CheckedIdList>()};
        return table;
    }
};

using CheckableSaveDataTest = EngineTest;

TEST_F(CheckableSaveDataTest, CheckedIdsAreSavedImmediatelyWithoutDuplicates)
{
    openShops = {1, 2};
    SeenShops seen = SeenShops::Load();
    seen.MarkAsChecked({2, 2});
    EXPECT_TRUE(SeenShops::Load().IsChecked(2));
    EXPECT_TRUE(seen.AnyUnchecked());

    seen.MarkAsChecked({1, 2});
    EXPECT_FALSE(seen.AnyUnchecked());
    EXPECT_EQ(ToJson(SeenShops::Load()), R"({"_checkedIdsArray":[2,1]})");
}

TEST_F(CheckableSaveDataTest, InvalidIdsAreRemovedWithTheNextSave)
{
    openShops = {1, 2};
    SeenShops::Load().MarkAsChecked({1, 2});
    openShops = {2};
    SeenShops pruned = SeenShops::Load();
    EXPECT_FALSE(pruned.IsChecked(1));

    openShops = {1, 2};
    EXPECT_TRUE(SeenShops::Load().IsChecked(1));
    pruned.MarkAsChecked({2});
    EXPECT_FALSE(SeenShops::Load().IsChecked(1));
}

} // namespace
