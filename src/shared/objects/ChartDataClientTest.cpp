#include "shared/objects/ChartData.h"

#include "assets/sound/SoundPlayer.h"
#include "assets/testing/LocalResources.h"
#include "core/Places.h"
#include "core/Serializer.h"
#include "engine/audio/CueSheets.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/testing/EngineTest.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"

using namespace Shared::Objects;

namespace {

class ChartLoadingTest : public EngineTest {
protected:
    static constexpr std::uint64_t Key = 77;
    static constexpr const char* Song = "music/music_0009876";

    ChartLoadingTest()
    {
        FillTable<MusicMaster>({{.Id = 9876}});
        FillTable<ChartMaster>({{.Id = 98761, .MusicPrimaryKey = 9876},
                                {.Id = 98762, .MusicPrimaryKey = 9876},
                                {.Id = 98763, .MusicPrimaryKey = 9876}});
        TestSounds::InstallSheet(Song, {{.LengthMs = 2000}}, Key);
    }

    static Bytes ChartFile(int nextId)
    {
        ChartData chart;
        chart.NoteDataList = {{.NextId = nextId}, {}};
        return Serialize(chart);
    }

    static std::shared_ptr<ChartData> Load(int chartId)
    {
        return Await(ChartData::LoadAsync(ChartMaster::Get(chartId), Key));
    }

    // Plays two other pieces of music. The music player keeps the sound of the current and of the previous piece
    // loaded, so it releases the song only after the second one.
    static void PlayOtherMusic()
    {
        for (const char* name : {"bgm/first", "bgm/second"}) {
            TestSounds::InstallSheet(name, {{.LengthMs = 100}});
            SoundPlayer::BGM().Play(name, 0);
        }
    }

    LocalResources _resources{{
        {"ondemand/chart/chart_00098760", Serialize(ChartCommonData{.SkillTimes = {0.5f}})},
        {"ondemand/chart/chart_00098761", ChartFile(1)},
        {"ondemand/chart/chart_00098762", Bytes(100, 0xC1)},
    }};
};

TEST_F(ChartLoadingTest, ALoadedChartHasNotesTimingsAndSound)
{
    const auto chart = Load(98761);
    EXPECT_EQ(chart->NoteDataList.at(0).Next, &chart->NoteDataList.at(1));
    EXPECT_THAT(chart->CommonData->SkillTimes, testing::ElementsAre(0.5f));
    EXPECT_FLOAT_EQ(chart->CommonData->FeverTime, 1.4f);
    EXPECT_TRUE(chart->Acb);
}

TEST_F(ChartLoadingTest, ADamagedChartFailsToLoad)
{
    EXPECT_ANY_THROW(Load(98762));
    EXPECT_FALSE(CueSheets::Find(Song));

    EXPECT_TRUE(Load(98763)->NoteDataList.empty());
    ExpectError("chart_00098763");
}

TEST_F(ChartLoadingTest, AChartFailsToLoadWithoutItsSong)
{
    ASSERT_TRUE(remove(Places::Persistent() / CueSheets::RelativePathOf(Song)));
    EXPECT_THROW(Load(98761), std::runtime_error);
}

TEST_F(ChartLoadingTest, TheSongClosesWhenItsLastChartIsDisposed)
{
    const auto first = Load(98761);
    auto second = Load(98761);
    ChartData(*second).Dispose();
    first->Dispose();
    first->Dispose();
    EXPECT_TRUE(CueSheets::Find(Song));
    second = nullptr;
    EXPECT_FALSE(CueSheets::Find(Song));
}

TEST_F(ChartLoadingTest, BackgroundMusicContinuesWhenItsChartIsDisposed)
{
    const auto chart = Load(98761);
    SoundPlayer::BGM().Play(Song, 0, Key);
    chart->Dispose();
    Step(10);
    EXPECT_THAT(TestSounds::PlayingCueIds(), testing::ElementsAre(0));

    PlayOtherMusic();
    EXPECT_FALSE(CueSheets::Find(Song));
}

TEST_F(ChartLoadingTest, ChangingTheBackgroundMusicKeepsAChartsSongOpen)
{
    SoundPlayer::BGM().Play(Song, 0, Key);
    const auto chart = Load(98761);
    PlayOtherMusic();
    EXPECT_EQ(CueSheets::Find(Song), chart->Acb);

    chart->Dispose();
    EXPECT_FALSE(CueSheets::Find(Song));
}

} // namespace
