#include "core/Files.h"
#include "core/Installation.h"
#include "tools/compose/charts/ChartFiles.h"
#include "tools/compose/charts/ChartPicture.h"
#include "tools/compose/charts/draft/ChartDraft.h"
#include "tools/compose/charts/rules/ChartFigures.h"
#include "tools/compose/charts/rules/ChartRules.h"
#include "tools/compose/charts/rules/Effort.h"
#include "tools/compose/charts/text/ChartReader.h"

using namespace Compose;
using Shared::Objects::NoteData;
using testing::Contains;
using testing::HasSubstr;
using testing::ThrowsMessage;

namespace {

// A beat lasts half a second. The verse plays from 4 s to 12 s, and is followed by the chorus. The verse has 32 notes
// in each bar, but only one in its last bar.
constexpr std::string_view SmallSong = R"(music 7
tempo 120
form intro verse chorus end
mix tail=0.5
voice lead synth
[intro 2]
lead | 1111 |
[verse 4]
lead | 11111111 11111111 11111111 11111111 | % | % | 1... |
play lead
[chorus 4 energy3]
lead | 1234 |
play lead
[end 1]
lead | 11111111 |
)";

// Reads a made-up chart file with one chart for SmallSong. `rows` is the text after the heading of the section "verse",
// and may contain further sections. Sections that are missing are added, and stay empty. `rows` begins in line 5 of the
// file, which matters for the line numbers in error messages.
SongCharts ChartsWith(const std::string& difficulty, const std::string& rows)
{
    Words levels;
    for (const char* name : {"easy", "normal", "hard", "expert"})
        levels.push_back(name == difficulty ? "1" : "-");
    std::string text = fmt::format("levels {}\ndesigners 1\nskills 1 2 3 4 7\n[verse {}]\n{}\n", fmt::join(levels, " "),
                                   difficulty, rows);
    for (const std::string section : {"intro", "chorus", "end"})
        if (!rows.contains("[" + section))
            text += fmt::format("[{} {}]\n", section, difficulty);
    return ParseCharts(text, "test.chart", Score::Parse(SmallSong, "test.song", {}));
}

// Writes each note as "Type:lane@seconds". After that come ">next", "+flick" and "~effect/value", if the note has them.
std::string NotesOf(const SongCharts& charts)
{
    Words notes;
    for (const NoteData& note : ToChartData(charts.Music, charts.Charts.front()).NoteDataList) {
        notes.push_back(fmt::format("{}:{}@{}", EnumName(note.Type), note.LaneId, note.Time));
        if (note.NextId != 0)
            notes.back() += fmt::format(">{}", note.NextId);
        if (note.Direction != 0)
            notes.back() += fmt::format("{:+}", note.Direction);
        if (note.EffectType != 0)
            notes.back() += fmt::format("~{}/{}", note.EffectType, note.EffectParameter);
    }
    return fmt::format("{}", fmt::join(notes, " "));
}

TEST(Charts, WrittenMarksBecomeNotesSortedByTime)
{
    const std::pair<const char*, const char*> cases[] = {
        {"L @1 | 1.[.[.2]]x |\nR @1 | 5..x |", "Tap1:1@4 Tap1:5@4 Tap2:2@5.375 ScratchLeft:0@5.5 ScratchRight:6@5.5"},
        {"L @1 | ...2 | -~1-. |\nR @2 | .4.. |", "LongStart:2@5.5>1 LongMiddle:1@6.5>3 Tap1:4@6.5 LongEnd:1@7"},
        {"R @1 | x--. |", "StopStart:6@4>1 StopEnd:6@5"},
        {"L @1 | ^1-~4- | (42)(24).. |\nL.high 0 > 1",
         "Slide:1@4>1~2/0 Slide:4@5>2~2/0.5 Slide:4@6-2~2/1 Slide:2@6.5+2"},
        {"L @1 | ^1~3.x |\nL.gate @1 .5\n@3 = 1 mirror",
         "Slide:1@4>1~11/0.5 Slide:3@4.5~11/0.5 ScratchLeft:0@5.5 Slide:5@8>4~11/0.5 Slide:3@8.5~11/0.5 "
         "ScratchRight:6@9.5"},
        {"L | 1... | . |\n[chorus expert = verse mirror]\nR @3 | .3.. |", "Tap1:1@4 Tap1:1@8 Tap1:5@12 Tap1:3@16.5"},
    };
    for (const auto& [rows, notes] : cases)
        EXPECT_EQ(NotesOf(ChartsWith("expert", rows)), notes) << rows;
}

TEST(Charts, SpeedChangesAreStoredWithTheirTimeInSeconds)
{
    const SongCharts charts = ChartsWith("expert", "speed 2:3.5 1 3\nspeed 2:1 -1 2");
    EXPECT_THAT(ToChartData(charts.Music, charts.Charts.front()).SoflanDataList,
                testing::ElementsAre(std::tuple(6.0f, -1.0f, 2), std::tuple(7.25f, 1.0f, 3)));
}

TEST(Charts, SyntaxErrorsAreReportedWithTheirLine)
{
    const std::pair<const char*, const char*> cases[] = {
        {"L | .-.. |", "test.chart:5: at verse 1:2, there is nothing for - or ~ to continue"},
        {"L | x~1.. |", "test.chart:5: a stopped record cannot be followed by ~"},
        {"L | (46)... |", "test.chart:5: \"6\" is not a lane"},
        {"L | (44)... |", "test.chart:5: \"(44)\" is not a flick"},
        {"L | 11111 |", "test.chart:5: the bar | 11111 | is divided into 5 parts"},
        {"L @4 | 1 | 1 |", "test.chart:5: this row goes beyond"},
        {"L | 1 |\nL.high @2 1", "test.chart:6: no path of L begins in bar 2"},
        {"L.wah 1", "test.chart:5: \"wah\" is not an effect"},
        {"L.low 2", "test.chart:5: the value of an effect must be between 0 and 1"},
        {"[bridge expert]", "test.chart:5: the song has no section \"bridge\""},
        {"[chorus easy]", "test.chart:5: a section must begin with [NAME DIFFICULTY]"},
        {"[chorus expert = end]", "test.chart:5: after = must follow the name of an earlier section"},
        {"// [end", "test.chart:1: the section [end expert] is missing"},
    };
    for (const auto& [rows, message] : cases)
        EXPECT_THAT([&] { ChartsWith("expert", rows); }, ThrowsMessage<std::runtime_error>(HasSubstr(message))) << rows;
    EXPECT_THAT([] { ParseCharts("skills 1 2 3 4", "test.chart", Score::Parse(SmallSong, "test.song", {})); },
                ThrowsMessage<std::runtime_error>(HasSubstr("test.chart:1: there must be five skills")));
}

TEST(Charts, UnplayableChartsAreRefused)
{
    const std::tuple<const char*, const char*, const char*> cases[] = {
        {"expert", "L @4 | .1.. |", "test.chart:5: expert, verse 4:2: no voice of the score starts a note here"},
        {"expert", "[intro expert]\nL @2 | .1.. |",
         "test.chart:6: expert, intro 2:2: no note is allowed in the first 3 s"},
        {"expert", "[end expert]\nL | .......1 |", "no note is allowed in the last 2 s"},
        {"expert", "L @1 | (15)... |", "at most three lanes"},
        {"expert", "L @1 | ^1... |", "no path or flick follows"},
        {"expert", "L @1 | ^1-~2. |\nL.low 1", "can be played without moving the fader"},
        {"expert", "L @1 | ^1~3~1. |\nL.low 1", "where a path turns, it must cover at least three lanes"},
        {"expert", "L @1 | ^1-~4. |", "this path has no effect"},
        {"expert", "L @1 | ^1--- | -~4.. |\nL.echo 1", "last at most one bar"},
        {"expert", "L @1 | 1-...... |", "held for less than 0.3 s"},
        {"normal", "L @1 | ^1~4.. |\nL.low 1", "this moves 6.0 lanes per second, but at most 5 are allowed"},
        {"expert", "L @1 | 4... |", "cannot reach this key"},
        {"hard", "L @1 | 2x...... |", "moving the left thumb here takes 0.300 s, but there are only 0.250 s"},
        {"hard", "R @1 | 44.............. |", "moving the right thumb here takes 0.180 s, but there are only 0.125 s"},
        {"expert", "L @1 | 3............... |\nR @1 | .3.............. |", "changing the thumb on this key"},
        {"expert", "L @1 | (12)............... |\nR @1 | .(54).............. |", "changing the thumb on the fader"},
        {"expert", "L @1 | ^1-~5. |\nL.low 1\nR @1 | ...4.... |", "one lane left of the right one"},
        {"normal", "L @1 | 1............... |\nR @1 | .5.............. |",
         "0.125 s after the one before, but must be at least 0.17 s"},
        {"easy", "L @1 | 1111 |\nR @1 | 5555 |", "more than 6 strokes in 2 s"},
        {"hard", "L @1 | 1.1.1........... |\nR @1 | .5.5.5.......... |", "more than 5 strokes in a row"},
        {"easy", "L @1 | (13)... |", "flicks are only allowed from normal on"},
        {"easy", "L @1 | x--. |", "stops are only allowed from normal on"},
        {"easy", "L @1 | 1... |\nR @1 | 4... |", "not symmetric are only allowed from normal on"},
        {"easy", "L @1 | 1--. |\nR @1 | .4.. |", "beside a held note are only allowed from normal on"},
        {"normal", "L @1 | 1--. |\nR @1 | .4...... |", "off the beat beside a held note are only allowed from hard on"},
        {"normal", "L @1 | .1.............. |", "between the eighths are only allowed from hard on"},
        {"normal", "L @1 | 1-~2. |", "moving holds are only allowed from hard on"},
        {"normal", "speed 1:1 0 3\nspeed 1:3 1 3", "halts are only allowed from hard on"},
        {"hard", "speed 1:1 .5 3\nspeed 1:3 1 3", "speeds other than 0 and 1 are only allowed in expert"},
        {"expert", "speed 1:1.25 .5 3\nspeed 1:3 1 3", "only change on an eighth"},
        {"expert", "speed 1:1 2 3\nspeed 1:3 1 3", "between -1 and 1.5"},
        {"expert", "speed 1:1 0 3\nspeed 1:4 -1 3\nspeed 2:2 1 3",
         "test.chart:5: expert, verse 1:1: halts and rewinds"},
        {"expert", "speed 1:1 0 3\nspeed 1:3 1 3\nL @1 | .....1.. |", "test.chart:7: expert, verse 1:3.5: keys and"},
        {"expert", "[end expert]\nspeed 1:1 .5 0", "never returns to 1"},
        {"expert", "speed 4:1 .5 0\n[end expert]\nspeed 1:1 1 0",
         "the speed is not 1 at the edge of a medley's window"},
        {"expert", "[chorus expert]\nL @4 | ...1 |\n[end expert]\nL | -... |", "held across the edge"},
        {"expert", "L @1 | 1111 | % | % |\nR @1 | .5.5.5.5 | % | % |",
         "test.chart:1: the expert chart has the calculated level 13.2"},
    };
    for (const auto& [difficulty, rows, message] : cases)
        EXPECT_THAT(BreachesOf(ChartsWith(difficulty, rows)), Contains(HasSubstr(message))) << rows;

    // Each of these charts is just within a limit.
    for (const char* rows : {"L @1 | xxx............. |", "L @1 | 1x...... |", "L @1 | ^1-~2(23) |\nL.low 1",
                             "speed 1:1 0 3\nspeed 2:1 1 3\nL @1 | x--. | .1.. |"})
        EXPECT_THAT(BreachesOf(ChartsWith("expert", rows)), testing::IsEmpty()) << rows;
}

TEST(Charts, StrokesThatAreHarderToPlayCountMoreAsEffort)
{
    const std::pair<const char*, double> cases[] = {
        {"L @1 | 1.1. |", 2},
        {"L @1 | 1... |\nR @1 | 5... |", 1.5},
        {"L @1 | x.(13). |", 3},
        {"L @1 | 1--. |\nR @1 | .5.5 |", 3.5},
        {"L @1 | 1............... |\nR @1 | .5.............. |", 2.5},
        {"L @1 | .....1.1 |", 3},
        {"L @1 | ....11.. |", 2},
    };
    for (const auto& [rows, weight] : cases)
        EXPECT_DOUBLE_EQ(EffortOf(ChartsWith("expert", rows).Charts.front()).PeakWeight * Effort::PeakSeconds, weight)
            << rows;
}

TEST(Charts, StatisticsShowWhereAChartHasValuesOutsideTheLimits)
{
    const SongCharts charts =
        ChartsWith("easy", "L @1 | 1... | 2... |\n[chorus easy]\nL | 12.. | . | 21.. | . |\nR @2 | 54.. |");
    Words faults;
    for (const Figure& figure : FiguresOf(charts, charts.Charts.front()))
        if (!figure.IsInRange())
            faults.push_back(figure.Text());
    EXPECT_THAT(faults, testing::IsSupersetOf({
                            "longest rest, s: 6 at verse 2:1 (should be 0 to 4)",
                            "returning tunes that keep their pattern, %: 66.7 at verse 2:1 (should be 70 to 100)",
                            "strokes of the left thumb, %: 75 (should be 40 to 60)",
                            "strokes in lane 3, %: 0 (should be 6 to 30)",
                            "strokes on the records, %: 0 (should be 8 to 25)",
                            "strokes in the eight bars before the fever: 2 (should be 12 or more)",
                        }));
}

TEST(Charts, TwoSongsCannotHaveTheSameNumber)
{
    const TemporaryFolder folder;
    const std::string song = folder.Path() / "a.chart", copy = folder.Path() / "b.chart";
    WriteTextFile(folder.Path() / "a.song", "music 7\n");
    WriteTextFile(folder.Path() / "b.song", "// A copy.\nmusic 8\n");
    EXPECT_NO_THROW(CheckNumbers({{song, copy}}));
    WriteTextFile(folder.Path() / "b.song", "// A copy.\nmusic 7\n");
    EXPECT_THAT([&] { CheckNumbers({{song, copy}}); },
                ThrowsMessage<std::runtime_error>(HasSubstr("b.song:2: the number 7 is already used in")));
}

TEST(Charts, GeneratedChartsArePlayableAndHarderOnesHaveMoreNotes)
{
    for (const char* song : {"music_0120001.song", "music_0140001.song", "music_0150001.song"}) {
        const Score score = Score::Load(ContentFolder() / "sound/downloads/music" / song);
        const SongCharts charts = ParseCharts(DraftCharts(score), "draft", score);
        EXPECT_THAT(BreachesOf(charts), testing::IsEmpty()) << song;
        EXPECT_GT(charts.Charts[0].Gestures.size(), 80u) << song;
        EXPECT_GT(charts.Charts[2].Gestures.size(), charts.Charts[0].Gestures.size()) << song;
        EXPECT_THAT(PictureOf(charts, charts.Charts[0]), HasSubstr("<polyline")) << song;
    }
}

} // namespace
