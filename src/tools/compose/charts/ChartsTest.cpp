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

// A beat lasts half a second. The verse plays from 4 s to 12 s, and the chorus follows it. The verse has a note on each
// thirty-second, but only one note in its last bar.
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

// Reads a file with one chart of SmallSong. `rows` is the text for the verse, and begins in line 5. It may go on with
// other sections; those that it does not have are left empty.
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

TEST(Charts, MarksBecomeNotesInTheOrderOfTime)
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

TEST(Charts, SpeedsAreWrittenInSecondsOfTheSong)
{
    const SongCharts charts = ChartsWith("expert", "speed 2:3.5 1 3\nspeed 2:1 -1 2");
    EXPECT_THAT(ToChartData(charts.Music, charts.Charts.front()).SoflanDataList,
                testing::ElementsAre(std::tuple(6.0f, -1.0f, 2), std::tuple(7.25f, 1.0f, 3)));
}

TEST(Charts, WhatCannotBeReadIsToldWithItsLine)
{
    const std::pair<const char*, const char*> cases[] = {
        {"L | .-.. |", "test.chart:5: the thumb holds nothing that could go on at verse 1:2"},
        {"L | x~1.. |", "test.chart:5: a stop cannot leave its record"},
        {"L | (46)... |", "test.chart:5: \"6\" is none of the lanes"},
        {"L | (44)... |", "test.chart:5: \"(44)\" is no flick"},
        {"L | 11111 |", "test.chart:5: the bar | 11111 | has 5 places"},
        {"L @4 | 1 | 1 |", "test.chart:5: the row runs past"},
        {"L | 1 |\nL.high @2 1", "test.chart:6: no path of L begins in bar 2"},
        {"L.wah 1", "test.chart:5: \"wah\" is no effect"},
        {"L.low 2", "test.chart:5: an effect is valued from 0 to 1"},
        {"[bridge expert]", "test.chart:5: the song has no section \"bridge\""},
        {"[chorus easy]", "test.chart:5: a section needs a name and a difficulty that has a level"},
        {"[chorus expert = end]", "test.chart:5: = must name an earlier section"},
        {"// [end", "test.chart:1: [end expert] is missing"},
    };
    for (const auto& [rows, message] : cases)
        EXPECT_THAT([&] { ChartsWith("expert", rows); }, ThrowsMessage<std::runtime_error>(HasSubstr(message))) << rows;
    EXPECT_THAT([] { ParseCharts("skills 1 2 3 4", "test.chart", Score::Parse(SmallSong, "test.song", {})); },
                ThrowsMessage<std::runtime_error>(HasSubstr("test.chart:1: a song has five skills")));
}

TEST(Charts, WhatCannotBePlayedIsRefused)
{
    const std::tuple<const char*, const char*, const char*> cases[] = {
        {"expert", "L @4 | .1.. |", "test.chart:5: expert, verse 4:2: no voice starts a note here"},
        {"expert", "[intro expert]\nL @2 | .1.. |",
         "test.chart:6: expert, intro 2:2: no note may lie in the first 3 s"},
        {"expert", "[end expert]\nL | .......1 |", "no note may lie in the last 2 s"},
        {"expert", "L @1 | (15)... |", "three lanes at most"},
        {"expert", "L @1 | ^1... |", "no path follows"},
        {"expert", "L @1 | ^1-~2. |\nL.low 1", "the path needs no touch"},
        {"expert", "L @1 | ^1~3~1. |\nL.low 1", "a turn needs three lanes"},
        {"expert", "L @1 | ^1-~4. |", "the path drives no effect"},
        {"expert", "L @1 | ^1--- | -~4.. |\nL.echo 1", "last a bar at most"},
        {"expert", "L @1 | 1-...... |", "0.3 s or more"},
        {"normal", "L @1 | ^1~4.. |\nL.low 1", "it moves 6.0 lanes a second, of 5 at most"},
        {"expert", "L @1 | 4... |", "does not reach this key"},
        {"hard", "L @1 | 2x...... |", "the left thumb needs 0.300 s and has 0.250"},
        {"hard", "R @1 | 44.............. |", "the right thumb needs 0.180 s and has 0.125"},
        {"expert", "L @1 | 3............... |\nR @1 | .3.............. |", "handing over the key"},
        {"expert", "L @1 | (12)............... |\nR @1 | .(54).............. |", "handing over the fader"},
        {"expert", "L @1 | ^1-~5. |\nL.low 1\nR @1 | ...4.... |", "a lane left of the right one"},
        {"normal", "L @1 | 1............... |\nR @1 | .5.............. |", "0.125 s apart, of 0.17 at least"},
        {"easy", "L @1 | 1111 |\nR @1 | 5555 |", "more than 6 strokes in 2 s"},
        {"hard", "L @1 | 1.1.1........... |\nR @1 | .5.5.5.......... |", "a run of more than 5"},
        {"easy", "L @1 | (13)... |", "flicks come only with normal"},
        {"easy", "L @1 | x--. |", "stops come only with normal"},
        {"easy", "L @1 | 1... |\nR @1 | 4... |", "not symmetric come only with normal"},
        {"easy", "L @1 | 1--. |\nR @1 | .4.. |", "beside a held note come only with normal"},
        {"normal", "L @1 | 1--. |\nR @1 | .4...... |", "off the beat beside a held note come only with hard"},
        {"normal", "L @1 | .1.............. |", "off the eighths come only with hard"},
        {"normal", "L @1 | 1-~2. |", "moving holds come only with hard"},
        {"normal", "speed 1:1 0 3\nspeed 1:3 1 3", "halts come only with hard"},
        {"hard", "speed 1:1 .5 3\nspeed 1:3 1 3", "other speeds come only with expert"},
        {"expert", "speed 1:1.25 .5 3\nspeed 1:3 1 3", "changes on eighths"},
        {"expert", "speed 1:1 2 3\nspeed 1:3 1 3", "between -1 and 1.5"},
        {"expert", "speed 1:1 0 3\nspeed 1:4 -1 3\nspeed 2:2 1 3",
         "test.chart:5: expert, verse 1:1: halts and rewinds"},
        {"expert", "speed 1:1 0 3\nspeed 1:3 1 3\nL @1 | .....1.. |", "test.chart:7: expert, verse 1:3.5: keys and"},
        {"expert", "[end expert]\nspeed 1:1 .5 0", "never returns to 1"},
        {"expert", "speed 4:1 .5 0\n[end expert]\nspeed 1:1 1 0", "changed across the edge of a medley's window"},
        {"expert", "[chorus expert]\nL @4 | ...1 |\n[end expert]\nL | -... |", "held across the edge"},
        {"expert", "L @1 | 1111 | % | % |\nR @1 | .5.5.5.5 | % | % |",
         "test.chart:1: expert reckons to level 13.2, not 1"},
    };
    for (const auto& [difficulty, rows, message] : cases)
        EXPECT_THAT(BreachesOf(ChartsWith(difficulty, rows)), Contains(HasSubstr(message))) << rows;

    // Each of these charts is just within a limit.
    for (const char* rows : {"L @1 | xxx............. |", "L @1 | 1x...... |", "L @1 | ^1-~2(23) |\nL.low 1",
                             "speed 1:1 0 3\nspeed 2:1 1 3\nL @1 | x--. | .1.. |"})
        EXPECT_THAT(BreachesOf(ChartsWith("expert", rows)), testing::IsEmpty()) << rows;
}

TEST(Charts, StrokesWeighMoreForWhatMakesThemHarder)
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

TEST(Charts, FiguresNameWhatIsOutOfRangeAndWhere)
{
    const SongCharts charts =
        ChartsWith("easy", "L @1 | 1... | 2... |\n[chorus easy]\nL | 12.. | . | 21.. | . |\nR @2 | 54.. |");
    Words faults;
    for (const Figure& figure : FiguresOf(charts, charts.Charts.front()))
        if (!figure.IsInRange())
            faults.push_back(figure.Text());
    EXPECT_THAT(faults, testing::IsSupersetOf({
                            "longest rest, s: 6 at verse 2:1 (0 to 4)",
                            "returning tunes that keep their pattern, %: 66.7 at verse 2:1 (70 to 100)",
                            "left thumb, %: 75 (40 to 60)",
                            "in lane 3, %: 0 (6 to 30)",
                            "on the records, %: 0 (8 to 25)",
                            "strokes that fill the fever's gauge: 2 (12 or more)",
                        }));
}

TEST(Charts, ACopiedSongNeedsItsOwnNumber)
{
    const TemporaryFolder folder;
    const std::string song = folder.Path() / "a.chart", copy = folder.Path() / "b.chart";
    WriteTextFile(folder.Path() / "a.song", "music 7\n");
    WriteTextFile(folder.Path() / "b.song", "// A copy.\nmusic 8\n");
    EXPECT_NO_THROW(CheckNumbers({{song, copy}}));
    WriteTextFile(folder.Path() / "b.song", "// A copy.\nmusic 7\n");
    EXPECT_THAT([&] { CheckNumbers({{song, copy}}); },
                ThrowsMessage<std::runtime_error>(HasSubstr("b.song:2: 7 is the number of")));
}

TEST(Charts, ADraftIsAcceptedGrowsWithItsDifficultyAndCanBeDrawn)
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
