#include "tools/compose/score/NoteWriter.h"

#include "core/Strings.h"
#include "tools/compose/score/Harmony.h"

namespace Compose {
namespace {

// The length of the mark or the bracket that a text begins with, with what belongs before and behind it.
std::size_t LengthOfPlace(std::string_view text)
{
    std::size_t length = text.find_first_not_of("~^b#");
    int depth = 0;
    do {
        if (length >= text.size())
            throw std::runtime_error(fmt::format("\"{}\" is not complete", text));
        const char character = text[length++];
        depth += (character == '[' || character == '(') - (character == ']' || character == ')');
    } while (depth > 0);
    return std::min(text.find_first_not_of("',!", length), text.size());
}

std::vector<std::string_view> PlacesIn(std::string_view text)
{
    std::vector<std::string_view> places;
    for (text = Trim(text); !text.empty(); text = Trim(text.substr(places.back().size())))
        places.push_back(text.substr(0, LengthOfPlace(text)));
    return places;
}

bool TakePrefix(std::string_view& text, char prefix)
{
    const bool isThere = text.starts_with(prefix);
    text.remove_prefix(isThere);
    return isThere;
}

} // namespace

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
    // Any other number is a slip of the pen, and would put the whole bar beside the beat.
    static const std::set<std::size_t> evenCounts{0, 1, 2, 3, 4, 6, 8, 9, 12, 16, 24, 32};
    const std::vector<std::string_view> places = PlacesIn(bar);
    if (!evenCounts.contains(places.size()))
        throw std::runtime_error(fmt::format("the bar |{}| has {} places", bar, places.size()));
    WritePlaces(places, beat, _song.Meter);
}

void NoteWriter::WritePlaces(const std::vector<std::string_view>& places, double beat, double length)
{
    for (const std::string_view place : places) {
        const double share = length / places.size();
        if (place.starts_with('['))
            WritePlaces(PlacesIn(place.substr(1, place.rfind(']') - 1)), beat, share);
        else if (place == "-")
            HoldUntil(beat + share);
        else if (place == ".")
            _soundingCount = 0;
        else
            WriteNotes(place, beat, share);
        beat += share;
    }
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
            throw std::runtime_error(fmt::format("\"{}\" is no stroke of a drum", place));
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

// "5", "b3'" or "(135)".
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

    // As a player does: a little louder on the beat, and softer between the eighths.
    const double inBeat = beat - std::floor(beat + BeatTolerance);
    return written * (inBeat < 0.01 ? 1.07f : std::abs(inBeat - 0.5) < 0.01 ? 1 : 0.93f);
}

} // namespace Compose
