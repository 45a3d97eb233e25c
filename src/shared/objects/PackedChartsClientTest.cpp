#include "app/start/GlobalInitializer.h"
#include "debug/play/SilentLogin.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/testing/EngineTest.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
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
    const MusicMaster* song = nullptr;
    for (const ChartMaster* row : ChartMaster::GetList()) {
        // The build renders the sound of the songs only for ./play. In this test, a short sound stands in for each
        // song.
        if (row->Music() != std::exchange(song, row->Music()))
            TestSounds::InstallSheet(song->MusicFileName(), {{.LengthMs = 100}});
        const auto chart = Await(Shared::Objects::ChartData::LoadAsync(row, 0));
        EXPECT_EQ(chart->NoteDataList.size(), ChartNoteCountMaster::Get({row->Id, ChartSectionType::Full})->Count)
            << row->Id;
        EXPECT_FALSE(chart->CommonData->SkillTimes.empty()) << row->Id;
    }
}

} // namespace
