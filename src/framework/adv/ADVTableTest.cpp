#include "framework/adv/ADVTable.h"
#include "framework/adv/ADVUtility.h"
#include "framework/adv/testing/ScenarioTest.h"

namespace Orvel::ADV {

namespace {

using ADVTableTest = ScenarioTest;

TEST_F(ADVTableTest, SkipsTheLinesItCannotRead)
{
    AddTable("character_id_table", "a:1\r\nb：2\n;c:3\n:4\n\nd:x\ne:1:2\na:5");
    AddTable("position_table", "left:-200.5:3\nright:200");
    Await(ADVTable::LoadAllAsync());

    EXPECT_EQ(ADVTable::CharacterId(), (ADVTable::Table<int>{{"a", 5}, {"b", 2}}));
    EXPECT_EQ(ADVTable::Position(), (ADVTable::Table<Vector2>{{"left", {-200.5f, 3}}}));
    EXPECT_EQ(TakeErrors().size(), 3u);
}

TEST_F(ADVTableTest, FilesAreReadOnceUntilTheTablesAreReset)
{
    const auto itemAfterLoading = [] {
        Await(ADVTable::LoadAllAsync());
        return ADVTable::Resolve(ADVTable::Item(), "key");
    };
    EXPECT_EQ(itemAfterLoading(), "key");
    AddTable("item_table", "key:first");
    EXPECT_EQ(itemAfterLoading(), "first");
    AddTable("item_table", "key:second");
    EXPECT_EQ(itemAfterLoading(), "first");
    ADVTable::ClearInitializedFlag();
    EXPECT_EQ(itemAfterLoading(), "second");
}

TEST(ADVUtilityTest, NormalizesPaths)
{
    EXPECT_EQ(ADVUtility::NormalizePath("a\\b//c/./d/../e.txt"), "a/b/c/e.txt");
    EXPECT_EQ(ADVUtility::NormalizePath("file:/x"), "file://x");
    EXPECT_EQ(ADVUtility::NormalizePath("a/b/c/../../../x"), "a/../x");
}

} // namespace

} // namespace Orvel::ADV
