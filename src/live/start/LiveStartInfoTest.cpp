#include "live/start/LiveStartInfo.h"

#include "master/music/ChartMaster.h"
#include "net/testing/LoggedInTest.h"
#include "shared/logic/SongListGenerator.h"

namespace {

using MadeUpMedleyTest = LoggedInTest;

TEST_F(MadeUpMedleyTest, ComesInItsBestOrder)
{
    for (int draw = 0; draw < 5; ++draw) {
        SongListGenerator::Songs songs;
        for (const ChartMaster* chart : LiveStartInfo::CreateMock(true)->ChartMasters())
            songs.push_back(chart->Music());
        EXPECT_EQ(songs, SongListGenerator::Generate(songs));
    }
}

} // namespace
