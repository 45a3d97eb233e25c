#pragma once

#include "engine/audio/AudioFormat.h"
#include "tools/compose/score/Recipes.h"

namespace Compose {

// A line of a section: the bars of one voice, or the chords.
struct ScoreRow {
    std::string Place; // the file and the line of the row, for error messages
    std::string VoiceName;
    // Only for a row that is played once, in place of the voice's repeated row: the bar at which this row begins. Bar 1
    // is the first bar of the section. Empty for a row that is repeated until the section ends.
    std::optional<int> OnceAtBar;
    Words Bars;
    Words Syllables;
    // The voice whose notes this row plays, moved by `Steps` steps of the scale. Empty if the row has bars of its own.
    std::string Leader;
    int Steps = 0;

    bool IsChords() const { return VoiceName == "chords"; }
};

// A change of one knob of a voice during some bars, such as "pad.low @1-4 300 > 8000".
struct ScoreMove {
    std::string VoiceName;
    std::string Knob;
    int FirstBar = 1;
    std::optional<int> LastBar;
    float First = 0;
    float Last = 0;
};

struct ScoreSection {
    Section Traits; // Beat and EndBeat are not set here, because a song can play the section several times
    int BarCount = 0;
    int KeyShift = 0;
    std::vector<ScoreRow> Rows;
    std::vector<ScoreMove> Moves;
};

enum class CueKind {
    Song,    // mastered, with an end
    Loop,    // mastered, endless
    Effect,  // without the silence at its start and end
    Texture, // an effect that goes on until it is stopped
};

// One of the sounds that the score adds to a cue sheet.
struct ScoreCue {
    int Id = 0;
    std::string Name;
    CueKind Kind = CueKind::Song;
    int Category = SoundCategory::Music;
    Words Form;                  // the names of the sections, in the order in which they are played
    std::size_t LeadInCount = 0; // only for a loop: how many sections at the start of Form are not repeated
};

// A score as it is written. content/sound/README.md describes the language. Errors in a score throw std::runtime_error
// with the file and usually the line. Some of them are only found by Arrange().
struct Score {
    static Score Parse(std::string_view text, const std::string& fileName, const Recipes& recipes);
    // Reads a score from a file. Its voices can use the recipes in content/sound/.
    static Score Load(const std::filesystem::path& file);

    Song Setup; // tempo, key and voices, without any notes
    std::map<std::string, ScoreSection> Sections;
    Words Form;
    std::vector<ScoreCue> Cues;

    std::optional<int> MusicId; // only for a song that can be played in a live
};

} // namespace Compose
