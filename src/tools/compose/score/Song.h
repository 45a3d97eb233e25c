#pragma once

#include "tools/compose/score/Knobs.h"

// The notes, chords and sections of a song. Times are in beats from the start of the song. A beat is a quarter note.
namespace Compose {

// Beats that are closer together than this count as equal.
inline constexpr double BeatTolerance = 1e-6;

struct Note {
    // A slide of the note to another pitch. The slide begins at `Beat`.
    struct Bend {
        double Beat;
        float Pitch;
    };

    double Beat = 0;
    double Length = 0;
    float Pitch = 60;
    float Velocity = 0.8f;
    char Mark = 'x'; // the note's first character in the score, such as x, O or 5; a ~ or ^ before it is skipped
    std::vector<Bend> Bends;
    std::string Syllable;
    // The pitch of a note can come from a chord in Song::Chords. Then this is the beat on which that chord begins.
    std::optional<double> ChordBeat;

    bool IsGhost() const { return Mark == 'o'; }
    bool StartsWithin(double from, double to) const { return Beat > from - BeatTolerance && Beat < to - BeatTolerance; }
};

// A change of a knob at a steady speed, from one beat to another.
struct Ramp {
    double From;
    double To;
    float First;
    float Last;
};

// One instrument of a song.
struct Voice {
    std::string Name;
    std::string Kind; // the kind of its generator, such as "synth"
    Knobs Values;
    std::vector<Note> Notes;
    std::map<std::string, std::vector<Ramp>> Ramps; // by the name of the knob

    bool IsPitchless() const { return Values.IsOn("drum"); }
};

struct Chord {
    double Beat = 0;
    int Root = 0;           // 0 is C, 11 is B
    int Bass = 0;           // the lowest note, from 0 to 11 like Root
    std::vector<int> Tones; // semitones above the root

    bool Contains(int pitch) const;
};

struct Section {
    std::string Name;
    double Beat = 0;
    double EndBeat = 0;
    int Energy = 0;       // 0 to 3
    float Loudness = -22; // only for a sound effect: the loudness of its loudest moment, in LUFS
    Words PlayedVoices;   // the voices that charts follow, the most important first

    bool IsChorus() const { return Energy == 3; }
};

struct Song {
    std::string FileName; // of the score
    double Tempo = 120;
    double Swing = 0.5; // the share of an eighth that its first sixteenth takes; 0.5 means no swing
    int Meter = 4;
    int Key = 60; // the pitch of the first step of the scale, in semitones; 60 is the middle C
    Knobs Mix;
    std::vector<Section> Sections;
    std::vector<Chord> Chords;
    std::vector<Voice> Voices;

    double Beats() const { return Sections.empty() ? 0 : Sections.back().EndBeat; }
    double BeatSeconds() const { return 60 / Tempo; }
    double SecondsAt(double beat) const;
    // Includes the time in which the last notes ring out.
    double Seconds() const { return SecondsAt(Beats()) + Mix.Number("tail", 3.5f); }

    // These throw when the song has no chords, or no voice of that name.
    const Chord& ChordAt(double beat) const;
    const Voice& VoiceNamed(std::string_view name) const;
    Voice& VoiceNamed(std::string_view name);

    const Chord& ChordAfter(const Chord& chord) const { return &chord == &Chords.back() ? chord : *(&chord + 1); }
};

} // namespace Compose
