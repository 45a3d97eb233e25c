#include "tools/compose/score/Arranger.h"

#include "tools/compose/score/Harmony.h"
#include "tools/compose/score/NoteWriter.h"

namespace Compose {
namespace {

// A section of the score, at one of the places where the song plays it.
struct Placement {
    const ScoreSection& Written;
    double Beat;
    int Key;
};

void SortByBeat(std::vector<Note>& notes)
{
    std::ranges::stable_sort(notes, [](const Note& a, const Note& b) { return a.Beat < b.Beat - BeatTolerance; });
}

class Arranger {
public:
    explicit Arranger(const Score& score) : _score(score), _song(score.Setup) {}

    Song Arrange(const Words& form)
    {
        // First adds the chords of all sections, and then the notes. A note can already belong to the first chord of
        // the next section.
        std::vector<Placement> placements;
        for (const std::string& name : form)
            placements.push_back(Place(name));
        for (const Placement& placement : placements)
            WriteRows(placement);

        for (Voice& voice : _song.Voices) {
            SortByBeat(voice.Notes);
            FollowChords(voice);
            SortByBeat(voice.Notes);
        }
        return std::move(_song);
    }

private:
    double BeatOfBar(const Placement& placement, int bar) const { return placement.Beat + bar * _song.Meter; }

    // Returns the first bar that a row fills, and the bar after its last one, both counted from 0. If the row was
    // copied from a longer section, leaves out the bars that this section does not have.
    static std::pair<int, int> BarsOf(const ScoreRow& row, const ScoreSection& section)
    {
        if (!row.OnceAtBar)
            return {0, section.BarCount};
        const int first = *row.OnceAtBar - 1;
        return {std::min(first, section.BarCount), std::min<int>(first + row.Bars.size(), section.BarCount)};
    }

    Placement Place(const std::string& name)
    {
        const auto found = _score.Sections.find(name);
        if (found == _score.Sections.end())
            throw std::runtime_error(fmt::format("{}: there is no section \"{}\"", _score.Setup.FileName, name));
        const ScoreSection& written = found->second;
        const Placement placement{written, _song.Beats(), _song.Key + written.KeyShift};

        Section& section = _song.Sections.emplace_back(written.Traits);
        section.Beat = placement.Beat;
        section.EndBeat = BeatOfBar(placement, written.BarCount);

        for (const ScoreMove& move : written.Moves) {
            const int lastBar = std::min(move.LastBar.value_or(written.BarCount), written.BarCount);
            _song.VoiceNamed(move.VoiceName)
                .Ramps[move.Knob]
                .push_back(
                    {BeatOfBar(placement, move.FirstBar - 1), BeatOfBar(placement, lastBar), move.First, move.Last});
        }
        for (const ScoreRow& row : written.Rows)
            if (row.IsChords())
                At(row.Place, [&] { WriteChords(row, placement); });
        return placement;
    }

    void WriteChords(const ScoreRow& row, const Placement& placement)
    {
        const auto [first, end] = BarsOf(row, placement.Written);
        for (int bar = first; bar < end; ++bar) {
            const Words names = SplitWords(row.Bars[(bar - first) % row.Bars.size()]);
            for (std::size_t index = 0; index < names.size(); ++index) {
                if (names[index] == "-")
                    continue;
                Chord chord = ParseChord(names[index], placement.Key);
                chord.Beat = BeatOfBar(placement, bar) + static_cast<double>(index * _song.Meter) / names.size();
                std::erase_if(_song.Chords, [&](const Chord& old) { return old.Beat == chord.Beat; });
                _song.Chords.push_back(chord);
            }
        }
        std::ranges::sort(_song.Chords, {}, &Chord::Beat);
    }

    // Writes the rows for the whole section first, then the rows that replace single bars, and last the voices that
    // copy another voice.
    void WriteRows(const Placement& placement)
    {
        std::vector<ScoreRow> rows = placement.Written.Rows;
        std::erase_if(rows, std::mem_fn(&ScoreRow::IsChords));
        std::ranges::stable_sort(
            rows, {}, [](const ScoreRow& row) { return std::pair(!row.Leader.empty(), row.OnceAtBar.has_value()); });
        for (const ScoreRow& row : rows)
            At(row.Place, [&] { row.Leader.empty() ? WriteBars(row, placement) : FollowLeader(row, placement); });
    }

    void WriteBars(const ScoreRow& row, const Placement& placement)
    {
        const auto [first, end] = BarsOf(row, placement.Written);
        if (first == end)
            return;

        Voice& voice = _song.VoiceNamed(row.VoiceName);
        if (row.OnceAtBar) {
            const double from = BeatOfBar(placement, first);
            std::erase_if(voice.Notes,
                          [&](const Note& note) { return note.StartsWithin(from, BeatOfBar(placement, end)); });
            for (Note& note : voice.Notes)
                if (note.Beat < from)
                    note.Length = std::min(note.Length, from - note.Beat);
        }

        NoteWriter writer(_song, voice, placement.Key, row.Syllables, _lastVoicings[voice.Name]);
        for (int bar = first; bar < end; ++bar) {
            const std::size_t index = (bar - first) % row.Bars.size();
            if (index == 0)
                writer.RestartSyllables();
            writer.WriteBar(row.Bars[index], BeatOfBar(placement, bar));
        }
    }

    void FollowLeader(const ScoreRow& row, const Placement& placement)
    {
        const Voice leader = _song.VoiceNamed(row.Leader);
        Voice& voice = _song.VoiceNamed(row.VoiceName);
        const int octaves = voice.Values.Whole("oct", 0) - leader.Values.Whole("oct", 0);
        const auto moved = [&](float pitch) {
            const auto whole = static_cast<int>(pitch);
            return (row.Steps == 0 ? whole : MoveInScale(whole, row.Steps, placement.Key)) + 12 * octaves;
        };

        for (Note note : leader.Notes) {
            if (!note.StartsWithin(placement.Beat, BeatOfBar(placement, placement.Written.BarCount)))
                continue;
            int pitch = moved(note.Pitch);
            if (row.Steps != 0) {
                // If the moved note is not in the chord, but a note a semitone away is, the voice plays that note.
                const Chord& chord = _song.ChordAt(note.Beat + note.Length / 2);
                pitch += chord.Contains(pitch) ? 0 : chord.Contains(pitch + 1) ? 1 : chord.Contains(pitch - 1) ? -1 : 0;
            }
            note.Pitch = pitch;
            for (Note::Bend& bend : note.Bends)
                bend.Pitch = moved(bend.Pitch);
            voice.Notes.push_back(note);
        }
    }

    // When the harmony changes while a chord is held, the voice changes to the new chord.
    void FollowChords(Voice& voice)
    {
        const std::vector<Note> written = std::exchange(voice.Notes, {});
        for (auto next = written.begin(); next != written.end();) {
            const Note& first = *next;
            std::vector<Note> held;
            while (next != written.end() && next->Beat == first.Beat)
                held.push_back(*next++);

            constexpr double shortestChange = 0.2;
            for (const Chord& chord : _song.Chords)
                if (first.ChordBeat && chord.Beat > std::max(*first.ChordBeat, first.Beat) + BeatTolerance
                    && chord.Beat <= first.Beat + first.Length - shortestChange)
                    held = ChangeChord(voice, std::move(held), chord);
            voice.Notes.insert(voice.Notes.end(), held.begin(), held.end());
        }
    }

    // Changes a held chord to a new one, and returns the notes that sound from then on. Notes that belong to both
    // chords keep sounding. The other notes of the old chord end here, and are added to the voice.
    static std::vector<Note> ChangeChord(Voice& voice, std::vector<Note> held, const Chord& chord)
    {
        Note added = held.front();
        added.Length -= chord.Beat - added.Beat;
        added.Beat = chord.Beat;

        std::vector<int> voicing;
        for (const Note& note : held)
            voicing.push_back(static_cast<int>(note.Pitch));

        std::vector<Note> sounding;
        for (const int pitch : PitchesFrom(chord, added.Mark, voice.Values, voicing)) {
            added.Pitch = pitch;
            const auto shared = std::ranges::find(held, added.Pitch, &Note::Pitch);
            sounding.push_back(shared == held.end() ? added : *shared);
            if (shared != held.end())
                held.erase(shared);
        }
        for (Note& ended : held) {
            ended.Length = chord.Beat - ended.Beat;
            voice.Notes.push_back(ended);
        }
        return sounding;
    }

    const Score& _score;
    Song _song;
    // the pitches of the last chord that each voice has played, by the name of the voice
    std::map<std::string, std::vector<int>> _lastVoicings;
};

} // namespace

Song Arrange(const Score& score, const Words& form)
{
    return Arranger(score).Arrange(form);
}

} // namespace Compose
