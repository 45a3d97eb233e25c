#include "core/RecordTable.h"
#include "master/system/CommandMaster.h"
#include "shared/testing/SampleWorld.h"

using Orvel::AssetManagement::MasterTable;

TEST(Tables, EveryReferencedTableExistsAndHasNumbersAsKeys)
{
    ASSERT_TRUE(MasterTable::Named("CardMaster"));
    for (const MasterTable* table : MasterTable::All()) {
        for (const RecordDescription::Member& member : table->Type().Row->Record().Members()) {
            if (!member.ForeignTable)
                continue;
            const MasterTable* target = MasterTable::Named(member.ForeignTable);
            ASSERT_TRUE(target) << table->Name() << "." << member.Name;
            EXPECT_EQ(target->Type().Key->Is, Codec::Kind::Integer) << table->Name() << "." << member.Name;
        }
    }
}

TEST(Tables, APeriodIncludesItsFirstAndLastMoment)
{
    const HomeGenericButtonMaster row{.StartDate = SampleWorld::Now, .EndDate = SampleWorld::Now.AddDays(1)};
    const TimeSpan tick = TimeSpan::FromTicks(1);
    SampleWorld::StopClock();
    EXPECT_TRUE(row.IsValidTerm());
    EXPECT_TRUE(row.IsValidTerm(row.EndDate));
    EXPECT_FALSE(row.IsValidTerm(row.StartDate - tick));
    EXPECT_FALSE(row.IsValidTerm(row.EndDate + tick));
}
