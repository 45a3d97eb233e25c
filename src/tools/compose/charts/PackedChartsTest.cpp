#include "core/Installation.h"
#include "core/Serializer.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/testing/FillTable.h"
#include "shared/objects/ChartData.h"
#include "shared/resources/PublishedRevision.h"
#include "tools/compose/charts/rules/ChartFigures.h"
#include "tools/compose/charts/text/ChartReader.h"

using namespace Compose;
using namespace Shared::Objects;
using Orvel::AssetManagement::PublishedRevision;

namespace {

class PackedCharts : public testing::Test {
protected:
    PackedCharts() { UsePackedTables(); }

    template <class T> static T Read(const std::string& path)
    {
        return Deserialize<T>(PublishedRevision::Current(PublishedRevision::TestFolder())->Read(path).value());
    }

    static ChartData ChartOf(const ChartMaster* row) { return Read<ChartData>(ChartData::GetChartPath(row->Id)); }
};

TEST_F(PackedCharts, HaveAsManyNotesAsTheTablesSay)
{
    ASSERT_FALSE(ChartNoteCountMaster::GetList().empty());
    for (const ChartNoteCountMaster* count : ChartNoteCountMaster::GetList()) {
        const ChartMaster* row = ChartMaster::Get(count->ChartId);
        const MusicMixMaster* mix = MusicMixMaster::Get({row->MusicPrimaryKey, count->Section});
        EXPECT_EQ(ChartOf(row).GetSectionNotes(mix).size(), count->Count) << row->Id;
        EXPECT_GT(count->Count, 10) << row->Id;
    }
}

TEST_F(PackedCharts, HaveAsManyNotesAsTheHiddenMixesSay)
{
    for (const HiddenMusicMixMaster* hidden : HiddenMusicMixMaster::GetList()) {
        std::vector<const MusicMaster*> songs;
        for (const int id : hidden->TriggerMusicIds)
            songs.push_back(MusicMaster::Get(id));
        const auto mixes = MusicMixMaster::CreateMixListWithHidden(songs);
        for (const ChartMaster* row : ChartMaster::GetList()) {
            const int order = std::ranges::find(songs, row->Music()) - songs.begin();
            if (order < std::ssize(songs))
                EXPECT_EQ(ChartOf(row).GetSectionNotes(&*mixes[order]).size(),
                          HiddenMusicMixNoteCountMaster::Get({hidden->Id, order, row->Difficulty})->Count)
                    << row->Id;
        }
    }
}

TEST_F(PackedCharts, AreFinishedAndHaveTheTempoThatThePlayerIsTold)
{
    for (const MusicMaster* music : MusicMaster::GetList()) {
        if (!music->IsValid(ChartSectionType::Full))
            continue;
        const SongCharts charts = LoadCharts(ContentFolder() / "sound/downloads" / (music->MusicFileName() + ".chart"));
        EXPECT_EQ(charts.MusicId, music->Id);
        EXPECT_EQ(charts.Music.Tempo, music->MusicBpm) << music->Id;
        for (const Chart& chart : charts.Charts)
            for (const Figure& figure : FiguresOf(charts, chart))
                EXPECT_TRUE(figure.IsInRange()) << charts.IdOf(chart) << ", " << figure.Text();
    }
}

// It is a new player's first live, before any lesson.
TEST_F(PackedCharts, TheEndOfATutorialSongOpensWithFourBarsOfPlainTaps)
{
    ASSERT_EQ(TutorialMusicMaster::GetList().size(), 3u);
    for (const TutorialMusicMaster* song : TutorialMusicMaster::GetList()) {
        const MusicMixMaster* end = MusicMixMaster::Get({song->Id, ChartSectionType::End});
        const ChartData chart = ChartOf(ChartMaster::Get(song->Id, ChartDifficulty::Easy));
        const float fifthBar = end->StartTime + 4 * chart.BarLineList[1] - 0.01f;
        for (const NoteData* note : chart.GetSectionNotes(end))
            EXPECT_TRUE(note->Time > fifthBar || note->Type == NoteType::Tap1) << song->Id << " at " << note->Time;
    }
}

} // namespace
