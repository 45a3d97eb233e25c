#include "tools/compose/score/Arranger.h"

using namespace Compose;
using testing::HasSubstr;
using testing::ThrowsMessage;

namespace {

// Arranges a small score. `sections` begins in line 5 of this score.
Song SongOf(const std::string& sections, const Words& form = {"a"})
{
    const Recipes recipes = Recipes::Parse("plain synth\nlow plain lowest=36 bass=1", "recipes");
    const std::string head = "key C\nvoice lead plain notes=3 mid=64\nvoice second low\nvoice drum kick\n";
    return Arrange(Score::Parse(head + sections, "test.song", recipes), form);
}

// Writes each note as "pitch@beat+length", with "~pitch" for each of its bends.
std::string NotesOf(const Song& song, std::string_view voice)
{
    std::vector<std::string> notes;
    for (const Note& note : song.VoiceNamed(voice).Notes) {
        notes.push_back(fmt::format("{}@{:.3g}+{:.3g}", note.Pitch, note.Beat, note.Length));
        for (const Note::Bend& bend : note.Bends)
            notes.back() += fmt::format("~{}", bend.Pitch);
    }
    return fmt::format("{}", fmt::join(notes, " "));
}

TEST(Score, WrittenMarksBecomeNotes)
{
    const std::tuple<const char*, const char*, const char*> cases[] = {
        {"[a 1]\nlead | 1-. b3' |", "lead", "60@0+2 75@3+1"},
        {"[a 1]\nlead | [12][.[34]](5,7)- |", "lead", "60@0+0.5 62@0.5+0.5 64@1.5+0.25 65@1.75+0.25 55@2+2 71@2+2"},
        {"[a 2]\nlead | ...1 |\n| -~5.. |", "lead", "60@3+3~67"},
        {"[a 3 key+2]\nlead | 1 |\nlead @2 | .2 |", "lead", "62@0+4 64@6+2 62@8+4"},
        {"[a 1]\nchords | 6m7 1/3 |\nsecond | rsrF |", "second", "45@0+1 55@1+1 40@2+1 55@3+1"},
        {"[a 2]\nchords | 1 | 5 |\nsecond | r..^r | -... |", "second", "36@0+1 43@3+2"},
        // The notes that both chords share are held.
        {"[a 1]\nchords | 1 6 |\nlead | x |", "lead", "67@0+2 60@0+4 64@0+4 69@2+2"},
        // The second voice plays two steps of the scale below the lead. Two steps below the 7 is the 5, but the chord
        // 3M contains a sharpened 5. So the second voice plays the sharpened 5.
        {"[a 1]\nchords | 1 3M |\nlead | 37 |\nsecond = lead -2", "second", "60@0+2 68@2+2"},
        {"[b 1]\nlead | 1 |\ndrum | x |\n[a 2 = b]\nmute lead", "lead", ""},
        {"[b 1]\nlead | 1 |\ndrum | x |\n[a 2 = b]\nmute lead", "drum", "60@0+4 60@4+4"},
    };
    for (const auto& [sections, voice, notes] : cases)
        EXPECT_EQ(NotesOf(SongOf(sections), voice), notes) << sections;
}

TEST(Score, ARowCopiedIntoAShorterSectionIsCutOff)
{
    const Song song = SongOf("[a 4]\nlead @2 | 1 | 2 | 3 |\n[b 2 = a]\n[c 1]", {"b", "c"});
    EXPECT_EQ(NotesOf(song, "lead"), "60@4+4");
}

TEST(Score, SwingDelaysOnlyTheSecondSixteenth)
{
    const Song song{.Tempo = 60, .Swing = 0.6};
    EXPECT_DOUBLE_EQ(song.SecondsAt(2.25), 2.3);
    EXPECT_DOUBLE_EQ(song.SecondsAt(2.5), 2.5);
}

TEST(Score, ErrorsAreReportedWithTheirLine)
{
    const std::pair<const char*, const char*> cases[] = {
        {"voice harp missing", "test.song:5: there is no recipe \"missing\""},
        {"voice harp plain cutt=900", "test.song:5: there is no knob \"cutt\""},
        {"voice harp kick cut=900", "test.song:5: there is no knob \"cut\""},
        {"mix tale=2", "test.song:5: there is no knob \"tale\""},
        {"tempo fast", "test.song:5: \"fast\" is not a number"},
        {"cue 0 music loop a |", "test.song:5: this cue has no sections"},
        {"[a 1 = b]", "test.song:5: after = must follow the name of an earlier section"},
        {"[a 1]\n[a 2]", "test.song:6: there is already a section \"a\""},
        {"[a 1]\nlead | 1234567 |", "test.song:6: the bar | 1234567 | is divided into 7 parts"},
        {"[a 1]\nlead | 1 | 2", "test.song:6: bars must begin and end with |"},
        {"[a 1]\nlead | [12 |", "test.song:6: \"[12\" is incomplete"},
        {"[a 1]\nlead | x |", "test.song:6: this note follows the chords"},
        {"[a 1]\ndrum | r |", "test.song:6: \"r\" is not a note for a drum"},
        {"[a 1]\nchords | 4maj |", "test.song:6: \"maj\" is not a kind of chord"},
        {"[a 1]\nplay laed", "test.song:6: there is no voice \"laed\""},
        {"[a 1]\nlead.pan 0 > 1", "test.song:6: \"pan\" cannot change within a section"},
        {"[b 1]", "test.song: there is no section \"a\""},
    };
    for (const auto& [sections, message] : cases)
        EXPECT_THAT([&] { SongOf(sections); }, ThrowsMessage<std::runtime_error>(HasSubstr(message))) << sections;
}

} // namespace
