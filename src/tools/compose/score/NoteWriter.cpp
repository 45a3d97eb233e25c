#include "tools/compose/score/NoteWriter.h"

#include "core/Strings.h"
#include "tools/compose/score/Bars.h"
#include "tools/compose/score/Harmony.h"

namespace Compose {

NoteWriter::NoteWriter(const Song& song, Voice& voice, int key, const Words& syllables, std::vector<int>& lastVoicing)
    : _song(song),
      _voice(voice),
      _key(key + 12 * voice.Values.Whole("oct", 0)),
      _syllables(syllables),
      _lastVoicing(lastVoicing)
{
}

void NoteWriter::WriteBar(std::string_view bar, double beat)
{
    ForEachMark(bar, beat, _song.Meter, [this](std::string_view mark, double start, double length) {
        if (mark == "-")
            HoldUntil(start + length);
        else if (mark == ".")
            _soundingCount = 0;
        else
            WriteNotes(mark, start, length);
    });
}

void NoteWriter::WriteNotes(std::string_view place, double beat, double length)
{
    const bool slides = TakePrefix(place, '~');
    const bool anticipates = TakePrefix(place, '^');
    const bool isStressed = place.ends_with('!');
    place.remove_suffix(isStressed);

    Note note{.Beat = beat, .Length = length * _voice.Values.Number("gate", 1), .Mark = place.front()};
    std::vector<int> pitches;
    if (std::string_view("1234567#b(").contains(note.Mark)) {
        pitches = WrittenPitches(place);
    } else if (_voice.IsPitchless()) {
        if (!std::string_view("xXoO").contains(note.Mark))
            throw std::runtime_error(fmt::format("\"{}\" is not a note for a drum; use x, X, o or O", place));
        pitches = {60};
    } else {
        const Chord& chord = anticipates ? _song.ChordAfter(_song.ChordAt(beat)) : _song.ChordAt(beat);
        pitches = PitchesFrom(chord, note.Mark, _voice.Values, _lastVoicing);
        note.ChordBeat = chord.Beat;
    }

    if (slides && _soundingCount == 1 && pitches.size() == 1) {
        _voice.Notes.back().Bends.push_back({beat, static_cast<float>(pitches.front())});
        HoldUntil(beat + length);
        return;
    }

    note.Velocity = VelocityOf(note.Mark, isStressed, beat);
    if (!_syllables.empty())
        note.Syllable = _syllables[_syllableCount++ % _syllables.size()];
    for (const int pitch : pitches) {
        note.Pitch = pitch;
        _voice.Notes.push_back(note);
    }
    _soundingCount = pitches.size();
}

void NoteWriter::HoldUntil(double beat)
{
    for (Note& note : std::span(_voice.Notes).last(_soundingCount))
        note.Length = beat - note.Beat;
}

// Reads one or more steps of the scale, such as "5", "b3'" (a flat third, one octave higher) or the chord "(135)", and
// returns their pitches.
std::vector<int> NoteWriter::WrittenPitches(std::string_view text) const
{
    if (text.starts_with('('))
        text = text.substr(1, text.size() - 2);
    std::vector<int> pitches;
    for (; !text.empty(); text = Trim(text)) {
        int pitch = _key + TakeStep(text);
        for (; text.starts_with('\'') || text.starts_with(','); text.remove_prefix(1))
            pitch += text.front() == ',' ? -12 : 12;
        pitches.push_back(pitch);
    }
    return pitches;
}

float NoteWriter::VelocityOf(char mark, bool isStressed, double beat) const
{
    const float written = isStressed || mark == 'X' || mark == 'O' ? 1 : mark == 'o' ? 0.45f : 0.8f;
    if (_voice.IsPitchless())
        return written;

    // Like a musician, the voice plays a little louder on the beat, and softer between the eighths.
    const double inBeat = beat - std::floor(beat + BeatTolerance);
    return written * (inBeat < 0.01 ? 1.07f : std::abs(inBeat - 0.5) < 0.01 ? 1 : 0.93f);
}

} // namespace Compose
