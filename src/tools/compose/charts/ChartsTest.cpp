#include "core/Installation.h"
#include "core/Serializer.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/testing/FillTable.h"
#include "shared/resources/PublishedRevision.h"
#include "tools/compose/charts/ChartLayout.h"
#include "tools/compose/score/Arranger.h"

using namespace Compose;
using namespace Shared::Objects;
using Orvel::AssetManagement::PublishedRevision;

namespace {

// "Type:lane@seconds" for each note of the chart; a beat lasts a second, and the section begins with the fifth.
std::string ChartOf(const std::string& section, int level)
{
    const Score score = Score::Parse("tempo 60\nvoice lead synth\nvoice drum snare\nvoice dj scratch\n"
                                     "[early 1]\nlead | 123. |\nplay lead\n"
                                         + section,
                                     "test.song", {});
    const Song song = Arrange(score, {"early", "a"});
    const ChartData chart = LayOutChart(song, ChooseOnsets(OnsetsOf(song), std::array{level}).front(), level);
    std::vector<std::string> notes;
    for (const NoteData& note : chart.NoteDataList)
        notes.push_back(fmt::format("{}:{}@{}", EnumName(note.Type), note.LaneId, note.Time));
    return fmt::format("{}", fmt::join(notes, " "));
}

TEST(Charts, NotesFollowWhatIsHeard)
{
    const std::tuple<const char*, int, const char*> cases[] = {
        {"[a 1]\nlead | 131'3 |\nplay lead", 10, "Tap1:1@4 Tap1:2@5 Tap1:5@6 Tap1:2@7"},
        {"[a 1]\nlead | 1... |\ndrum | xxox |\nplay lead drum", 10, "Tap1:3@4 Tap2:2@5 Tap2:4@7"},
        {"[a 1]\ndj | xxO- |\nplay dj", 10, "ScratchLeft:0@4 ScratchRight:6@5 StopStart:0@6 StopEnd:0@7.5"},
        {"[a 1]\nlead | 1--- |\ndrum | ...x |\nplay lead drum", 10, "LongStart:3@4 LongEnd:3@6.5 Tap2:2@7"},
        {"[a 1 energy3]\nlead | 1--- |\nplay lead", 10, "Slide:3@4 Slide:5@7.5"},
        {"[a 1]\nlead | 11111111 ........ |\nplay lead", 1, "Tap1:3@4 Tap1:3@5 Tap1:3@5.75"},
    };
    for (const auto& [section, level, notes] : cases)
        EXPECT_EQ(ChartOf(section, level), notes) << section;
}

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

TEST_F(PackedCharts, CanBePlayedAndGrowWithTheirDifficulty)
{
    for (const ChartMaster* row : ChartMaster::GetList()) {
        SCOPED_TRACE(row->Id);
        const ChartData chart = ChartOf(row);
        float before = 2;
        for (const NoteData& note : chart.NoteDataList) {
            using enum NoteType;
            const bool isForTurntable = std::set{ScratchLeft, ScratchRight, StopStart, StopEnd}.contains(note.Type);
            ASSERT_EQ(isForTurntable, note.LaneId < 1 || note.LaneId > 5) << note.Id;
            ASSERT_GT(note.Time, std::exchange(before, note.Time) + 0.05f) << note.Id;
        }
        if (const ChartMaster* easier = ChartMaster::GetOrDefault(row->Id - 1))
            EXPECT_GT(chart.NoteDataList.size(), ChartOf(easier).NoteDataList.size());

        const auto common = Read<ChartCommonData>(ChartData::GetCommonDataPath(row->Id));
        EXPECT_TRUE(0 < common.FeverPrepareTime && common.FeverPrepareTime < common.FeverTime
                    && common.FeverTime < before);
    }
}

TEST_F(PackedCharts, AreMadeForTheLevelAndTempoThatThePlayerIsTold)
{
    for (const ChartMaster* row : ChartMaster::GetList()) {
        const Score score =
            Score::Load(ContentFolder() / "sound/downloads" / (row->Music()->MusicFileName() + ".song"));
        EXPECT_EQ(score.MusicId, row->MusicPrimaryKey);
        EXPECT_EQ(score.Setup.Tempo, row->Music()->MusicBpm) << row->Id;
        EXPECT_EQ(score.ChartLevels.at(std::to_underlying(row->Difficulty) - 1), static_cast<int>(row->Level))
            << row->Id;
    }
}

} // namespace
