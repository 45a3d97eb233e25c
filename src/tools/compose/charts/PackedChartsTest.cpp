#include "core/Installation.h"
#include "core/Serializer.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/testing/FillTable.h"
#include "shared/objects/ChartData.h"
#include "shared/resources/PublishedRevision.h"
#include "tools/compose/charts/SongTimings.h"
#include "tools/compose/charts/rules/ChartFigures.h"
#include "tools/compose/charts/text/ChartReader.h"
#include "tools/compose/score/Arranger.h"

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

    static std::filesystem::path SourceOf(const MusicMaster* music, const char* ending)
    {
        return ContentFolder() / "sound/downloads" / (music->MusicFileName() + ending);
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

TEST_F(PackedCharts, HiddenMixesHaveAsManyNotesAsTheTablesSay)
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

TEST_F(PackedCharts, EverySongHasFourChartsWithinTheLimits)
{
    for (const MusicMaster* music : MusicMaster::GetList()) {
        const SongCharts charts = LoadCharts(SourceOf(music, ".chart"));
        EXPECT_EQ(charts.Charts.size(), 4u) << music->Id << " needs all four charts, or rooms and medleys hide it";
        for (const Chart& chart : charts.Charts)
            for (const Figure& figure : FiguresOf(charts, chart))
                EXPECT_TRUE(figure.IsInRange()) << charts.IdOf(chart.Difficulty) << ", " << figure.Text();
    }
}

// Returns where the charts halt or rewind. Each place is given as the number of choruses that still follow, and the
// number of beats until the next chorus. After the last chorus, the end of the song counts instead.
std::set<std::pair<long, double>> HaltsOf(const SongCharts& charts)
{
    const std::vector<Chorus> choruses = ChorusesOf(charts.Music);
    std::set<std::pair<long, double>> halts;
    for (const Chart& chart : charts.Charts)
        for (const SpeedChange& change : chart.Speeds)
            if (change.Speed <= 0) {
                const auto next = std::ranges::upper_bound(choruses, change.Beat, {}, &Chorus::From);
                const double until = next == choruses.end() ? charts.Music.Beats() : next->From;
                halts.emplace(choruses.end() - next, until - change.Beat);
            }
    return halts;
}

TEST_F(PackedCharts, NoTwoSongsHaltTheirNotesAtTheSamePointBeforeAChorus)
{
    std::map<std::pair<long, double>, int> songByHalt;
    for (const MusicMaster* music : MusicMaster::GetList()) {
        const SongCharts charts = LoadCharts(SourceOf(music, ".chart"));
        if (charts.IsLesson())
            continue;
        for (const auto& halt : HaltsOf(charts))
            EXPECT_TRUE(songByHalt.emplace(halt, music->Id).second)
                << music->Id << " halts where " << songByHalt[halt] << " does, " << halt.second
                << " beats before a chorus";
    }
}

TEST_F(PackedCharts, SongsMatchTheTempoAndKeyInTheTables)
{
    for (const MusicMaster* music : MusicMaster::GetList()) {
        SCOPED_TRACE(music->Id);
        const Score score = Score::Load(SourceOf(music, ".song"));
        EXPECT_EQ(score.MusicId, music->Id);
        EXPECT_EQ(score.Setup.Tempo, music->MusicBpm);
        const int fifthsAboveC = (music->OpenKey - 1) / 2;
        for (const std::string& section : score.Form)
            EXPECT_EQ((score.Setup.Key + score.Sections.at(section).KeyShift) % 12, 7 * fifthsAboveC % 12) << section;

        const auto hasChime = [&](const Voice& voice) {
            const auto aboveKey = [&](const Note& note) {
                return (static_cast<int>(note.Pitch) - score.Setup.Key + 120) % 12;
            };
            return !std::ranges::search(voice.Notes, std::array{7, 4, 0, 2}, {}, aboveKey).empty();
        };
        EXPECT_TRUE(std::ranges::any_of(Arrange(score, score.Form).Voices, hasChime));
    }
}

TEST_F(PackedCharts, TheLessonExplainsEachTechniqueBeforeItsFirstUse)
{
    using enum ChartDifficulty;
    using IsMeant = bool (*)(const Stroke&);
    const std::tuple<ChartDifficulty, std::string, IsMeant> strokeSubjects[] = {
        {Easy, "tap", [](const Stroke&) { return true; }},
        {Easy, "hold", [](const Stroke& stroke) { return stroke.Of->IsHold(); }},
        {Easy, "chord", [](const Stroke& stroke) { return stroke.IsSecondOfChord; }},
        {Easy, "scratch", [](const Stroke& stroke) { return stroke.IsScratch(); }},
        {Easy, "path", [](const Stroke& stroke) { return stroke.Of->IsPath(); }},
        {Normal, "beside", [](const Stroke& stroke) { return stroke.IsBesideHeld; }},
        {Normal, "stop", [](const Stroke& stroke) { return stroke.Of->IsStop(); }},
        {Normal, "flick", [](const Stroke& stroke) { return stroke.IsFlick; }},
        {Hard, "offbeat", [](const Stroke& stroke) { return !IsOnGrid(stroke.Beat, 0.5); }},
        {Hard, "moving",
         [](const Stroke& stroke) { return stroke.Of->IsHold() && stroke.Of->End().Lane != stroke.Lane; }},
    };
    const std::tuple<ChartDifficulty, std::string, float> speedSubjects[] = {
        {Hard, "halt", 0}, {Expert, "slow", 0.5f}, {Expert, "fast", 1.5f}, {Expert, "rewind", -1}};

    const SongCharts lesson = LoadCharts(SourceOf(MusicMaster::Get(1), ".chart"));
    const auto expectTaught = [&](const Chart& chart, const std::string& subject, auto&& found, int leastCount) {
        ASSERT_GE(std::ranges::distance(found), leastCount) << subject;
        const ChartLessonMaster* text = ChartLessonMaster::FirstOrDefault([&](const ChartLessonMaster* row) {
            return row->ChartId == lesson.IdOf(chart.Difficulty)
                   && std::ranges::count(row->ImagePaths, "lesson_" + subject + ".png");
        });
        ASSERT_NE(text, nullptr) << subject;
        const double barsAhead = found.front().Beat / lesson.Music.Meter - text->MeasureIndex;
        EXPECT_TRUE(barsAhead >= 1 && barsAhead <= 4) << subject << " is shown " << barsAhead << " bars ahead";
    };
    for (const auto& [difficulty, subject, isMeant] : strokeSubjects) {
        const Chart& chart = lesson.Charts.at(std::to_underlying(difficulty) - 1);
        std::vector<Stroke> strokes = chart.Strokes();
        std::erase_if(strokes, std::not_fn(isMeant));
        expectTaught(chart, subject, strokes, 4);
    }
    for (const auto& [difficulty, subject, speed] : speedSubjects) {
        const Chart& chart = lesson.Charts.at(std::to_underlying(difficulty) - 1);
        std::vector<SpeedChange> changes;
        std::ranges::copy_if(chart.Speeds, std::back_inserter(changes), std::bind_front(std::equal_to(), speed),
                             &SpeedChange::Speed);
        expectTaught(chart, subject, changes, 2);
    }
}

// The first live of a new player is the last part of a song from TutorialMusicMaster. The player has not seen the
// explanations of the lesson by then, so the live must begin with plain taps.
TEST_F(PackedCharts, TheTutorialStartsWithFourBarsOfPlainTaps)
{
    ASSERT_FALSE(TutorialMusicMaster::GetList().empty());
    for (const TutorialMusicMaster* song : TutorialMusicMaster::GetList()) {
        const MusicMixMaster* end = MusicMixMaster::Get({song->Id, ChartSectionType::End});
        const ChartData chart = ChartOf(ChartMaster::Get(song->Id, ChartDifficulty::Easy));
        const float fifthBar = end->StartTime + 4 * chart.BarLineList[1] - 0.01f;
        for (const NoteData* note : chart.GetSectionNotes(end))
            EXPECT_TRUE(note->Time > fifthBar || note->Type == NoteType::Tap1) << song->Id << " at " << note->Time;
    }
}

} // namespace
