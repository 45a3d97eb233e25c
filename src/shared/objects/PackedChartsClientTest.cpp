#include "app/start/GlobalInitializer.h"
#include "debug/play/SilentLogin.h"
#include "engine/testing/EngineTest.h"
#include "master/music/ChartMaster.h"
#include "net/testing/TestServer.h"
#include "shared/objects/ChartData.h"

namespace {

class PackedChartsTest : public EngineTest {};

TEST_F(PackedChartsTest, EveryChartComesFromTheServerWithItsNotesAndTimings)
{
    GlobalInitializer::Initialize();
    const TestServer server;
    Await(LogInSilentlyAsync());

    ASSERT_FALSE(ChartMaster::GetList().empty());
    for (const ChartMaster* row : ChartMaster::GetList()) {
        const auto chart = Await(Shared::Objects::ChartData::LoadAsync(row));
        EXPECT_EQ(chart->NoteDataList.size(), ChartNoteCountMaster::Get({row->Id, ChartSectionType::Full})->Count)
            << row->Id;
        EXPECT_FALSE(chart->CommonData->SkillTimes.empty()) << row->Id;
    }
}

} // namespace
